/*
 * Shows a message's time, worded for the app's language, centred above a card with the message's
 * content. The time stands outside the card, so a press on it doesn't count as one on the card.
 * Props other than the time and the children go to Card, except that a caller's style gives way to
 * the one set here.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { getDateByCompared } from '@/core/dates';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { textStyles } from './textStyles';

/** A card under the time at which its message came. */
export function MessageCard({ time, children, ...card }: ComponentProps<typeof Card> & { time: string }) {
  return (
    <>
      <AppText style={[textStyles.quiet, styles.time]}>
        {getDateByCompared(time, AppConfig.appLanguage)}
      </AppText>
      <Card {...card} style={styles.card}>
        <View style={styles.content}>{children}</View>
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  time: { marginTop: 16, textAlign: 'center' },
  card: { marginTop: 8 },
  content: { gap: 8 },
});
