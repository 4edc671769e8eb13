/*
 * Frames a scale with its title, the current score and the meaning of both ends. The scale itself
 * comes as children, so a slider and a row of boxes can use the same card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { textSize, vars } from '@/ui/theme';

interface Props {
  title: string;
  /**
   * Left out where the scale marks the choice itself; the corner then stays empty.
   */
  score?: number;
  /** What the two ends of the scale mean. */
  low: string;
  high: string;
  children: ReactNode;
}

export function ScoreCard({ title, score, low, high, children }: Props) {
  return (
    <Card end={<AppText style={styles.score}>{score}</AppText>} title={title}>
      {children}
      <View style={styles.ends}>
        <AppText style={styles.end}>{low}</AppText>
        <AppText style={styles.end}>{high}</AppText>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  score: {
    minWidth: 26,
    fontSize: 20,
    lineHeight: 24,
    fontWeight: 'bold',
    textAlign: 'center',
    color: vars.$link_text_color,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { fontSize: textSize.note, lineHeight: 18, color: vars.$quiet_text_color },
});
