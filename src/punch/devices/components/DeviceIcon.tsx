/*
 * Draws the icon of a device type on a round background, which is exported by itself for rows that
 * put something else there.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { lookOfType } from '../services/DeviceTypeConsts';
import '../icons';

export const Disc = ({ children }: { children: ReactNode }) => <View style={styles.disc}>{children}</View>;

export const DeviceIcon = ({ type }: { type: string }) => (
  <Disc>
    <Icon color={vars.$link_text_color} name={lookOfType(type).icon} size={22} />
  </Disc>
);

/**
 * The radius is half the side, which makes the square a circle: change them together.
 */
const styles = StyleSheet.create({
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
});
