/*
 * Draws a source's icon in white on a rounded tile of its colour.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import type { Look } from '../services/looks';
import '../icons';

/**
 * Corners and icon grow with the tile: 48 gives a radius of 14.4 and an icon of 24, while 40 gives
 * 12 and 20.
 */
export function SourceIcon({ look, size = 48 }: { look: Look; size?: number }) {
  return (
    <View
      style={[
        styles.tile,
        { width: size, height: size, borderRadius: size * 0.3, backgroundColor: look.color },
      ]}
    >
      <Icon color={vars.$G_color_white} name={look.icon} size={size / 2} />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
