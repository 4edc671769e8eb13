import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';

/** The head of a calendar's seven columns. */
export const WeekdayRow = ({ names }: { names: readonly string[] }) => (
  <View style={styles.row}>
    {names.map((name, day) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: some languages name two days alike
      <AppText key={day} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  name: {
    flex: 1,
    paddingVertical: 6,
    fontSize: textSize.note,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
});
