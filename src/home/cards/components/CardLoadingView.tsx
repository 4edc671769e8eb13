import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pulse } from '@/ui/layout/Pulse';
import { vars } from '@/ui/theme';

interface Props {
  /** "scheduleView" is the short form. */
  loadingStyle?: string;
  customStyle?: StyleProp<ViewStyle>;
}

/** Stands where a card's content is going to be. */
export function CardLoadingView({ loadingStyle, customStyle }: Props) {
  const isShort = loadingStyle === 'scheduleView';
  const gap = { marginTop: isShort ? 10 : 20 };
  return (
    <Pulse style={[styles.block, { height: isShort ? 50 : 160 }, customStyle]}>
      <View style={[styles.bar, styles.title]} />
      {Array.from({ length: isShort ? 1 : 3 }, (_, line) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the bars are all alike
        <View key={line} style={[styles.bar, gap]} />
      ))}
    </Pulse>
  );
}

const styles = StyleSheet.create({
  block: { marginVertical: 10, marginHorizontal: vars.$page_horizontal_space },
  bar: { height: 20, borderRadius: 10, backgroundColor: vars.$quiet_color },
  title: { width: 150 },
});
