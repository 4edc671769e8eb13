/*
 * Draws a picture as a circle 24 wide, or nothing without a uri.
 */
import { StyleSheet } from 'react-native';
import { AppImage } from '@/ui/media/image';

export const AlipayAvatar = ({ uri }: { uri?: string }) =>
  uri ? <AppImage source={{ uri }} style={styles.avatar} /> : null;

const styles = StyleSheet.create({ avatar: { width: 24, height: 24, borderRadius: 12 } });
