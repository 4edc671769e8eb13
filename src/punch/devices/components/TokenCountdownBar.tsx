/*
 * Turns a remaining time given in three texts into seconds and shows it as a running clock. The
 * effect owns the interval: a new total starts a new count, and leaving the screen stops it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { textSize, tones } from '@/ui/theme';
import '../icons';
import '../texts';

/** 99:59:59 is how the back end says that there is no end. */
const ENDLESS = 359_999;

/**
 * Rounds down first, as the hours and minutes come with fractions: 3725 s give 1.03, 2.08 and 5,
 * shown as 01:02:05.
 */
const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** Counts to a deadline, so that time in the background counts once, and sends `TOKEN_INVALID` there. */
export function TokenCountdownBar(props: { hours: string; minutes: string; seconds: string }) {
  // A text that is no number makes the sum NaN, which becomes 0 and ends the count at once.
  const total = 3600 * Number(props.hours) + 60 * Number(props.minutes) + Number(props.seconds) || 0;
  const [left, setLeft] = useState(total);
  useEffect(() => {
    const deadline = Date.now() + total * 1000;
    const tick = () => {
      // Ticks are seldom exact, so 4.996 s count as 5. After a pause beyond the deadline the
      // result stays at 0.
      const seconds = Math.max(0, Math.round((deadline - Date.now()) / 1000));
      setLeft(seconds);
      if (seconds > 0) return;
      clearInterval(timer);
      emit('TOKEN_INVALID');
    };
    const timer = setInterval(tick, 1000);
    // Has to follow the line that sets `timer`, since a total of 0 clears it in this first tick.
    tick();
    return () => clearInterval(timer);
  }, [total]);

  if (left >= ENDLESS) return null;
  return (
    <View accessibilityRole="timer" style={styles.bar}>
      <Icon color={tones.warning.color} name="remaintime" size={18} />
      <AppText style={styles.text}>{t('mobile.module.temporaryauth.remain')}</AppText>
      <AppText style={[styles.text, styles.time]}>
        {[left / 3600, (left / 60) % 60, left % 60].map(two).join(':')}
      </AppText>
    </View>
  );
}

/**
 * `tabular-nums` gives all digits one width, so the text doesn't shift with each second.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: tones.warning.backgroundColor,
  },
  text: { fontSize: textSize.small, color: tones.warning.color },
  time: { fontWeight: 'bold', fontVariant: ['tabular-nums'] },
});
