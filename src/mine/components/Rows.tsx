/*
 * Lays out list rows in cards. A group puts a divider between the rows it really has, and a row
 * turns into a button only when it is given something to do. The group knows nothing of its rows'
 * props, so other elements can stand among them.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RedDot } from '@/ui/controls/badge';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { cardStyle, vars } from '@/ui/theme';
import { textEnd } from '@/ui/theme/platform';

/** Rows that belong together; nothing when none of them is shown. */
export function Group({ children }: { children: ReactNode }) {
  // toArray drops null, undefined and booleans, so a row switched off with a condition leaves
  // neither an empty place nor a stray divider. A component that itself renders null still counts
  // as a row.
  const rows = Children.toArray(children);
  if (rows.length === 0) return null;
  return (
    <View style={styles.group}>
      {rows.map((row, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows keep their places
        <View key={at}>
          {at > 0 && <DividerLine style={styles.line} />}
          {row}
        </View>
      ))}
    </View>
  );
}

interface RowProps {
  title: string;
  detail?: string;
  icon?: string;
  /** Without it the row only tells something. */
  onPress?: () => void;
  hasNews?: boolean;
}

/**
 * The detail takes the free width; without one an empty view does, which keeps the forward arrow
 * at the far end.
 */
export function Row({ title, detail, icon, onPress, hasNews }: RowProps) {
  const content = (
    <>
      {icon && <Icon name={icon} size={22} style={styles.icon} />}
      <AppText style={styles.title}>{title}</AppText>
      {hasNews && <RedDot />}
      {detail ? (
        <AppText numberOfLines={1} style={styles.detail}>
          {detail}
        </AppText>
      ) : (
        <View style={styles.space} />
      )}
      {onPress && <Icon name="forward" size={20} />}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  // The label joins title and detail for screen readers and leaves out a missing detail, so no
  // comma trails.
  return (
    <Touchable
      accessibilityLabel={[title, detail].filter(Boolean).join(', ')}
      activeOpacity={1}
      onPress={onPress}
      style={styles.row}
      underlayColor={vars.$quiet_color}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  group: { ...cardStyle, marginTop: 12, overflow: 'hidden' },
  line: { marginStart: 16 },
  row: { minHeight: 56, paddingHorizontal: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { marginEnd: 6 },
  title: { flexShrink: 1, paddingVertical: 8, fontSize: 16, lineHeight: 22 },
  space: { flex: 1 },
  detail: { flex: 1, minWidth: 60, fontSize: 14, color: vars.$quiet_text_color, textAlign: textEnd },
});
