import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { vars } from '@/ui/theme';
import { AppText } from './text';

/** Whoever has more than this many needs no exact number. */
const MOST = 99;

export const countText = (count: number): string => (count > MOST ? `${MOST}+` : String(count));

/** How many things wait; nothing for none. The label of what it belongs to should tell it as well. */
export function BadgeCountView({ count = 0, style }: { count?: number; style?: StyleProp<ViewStyle> }) {
  if (!(count > 0)) return null;
  return (
    <View style={[styles.badge, style]}>
      <AppText allowFontScaling={false} style={styles.count}>
        {countText(count)}
      </AppText>
    </View>
  );
}

/** There is something new. */
export function RedDot({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.dot, style]} />;
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderWidth: 1.5,
    borderColor: vars.$G_color_white,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_errorColor,
  },
  count: { fontSize: 11, lineHeight: 14, fontWeight: 'bold', color: '#fff', textAlign: 'center' },
  dot: {
    width: 11,
    height: 11,
    borderWidth: 1.5,
    borderColor: vars.$G_color_white,
    borderRadius: 6,
    backgroundColor: vars.$G_color_errorColor,
  },
});
