/*
 * Shows a time that moves on by itself: a timer that sets itself again forces a redraw near each
 * full second of phoneClock, and the redraw asks read for the time to show.
 */
import { useEffect, useReducer } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { formatToLocalDateTime } from '@/core/dates';
import { joined, phoneClock, type WallTime } from '@/punch/core';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';

const SECOND = 1000;

interface Props {
  /** The time at the punch place, whatever the phone's own clock shows. */
  read: () => WallTime | undefined;
  textStyle?: StyleProp<TextStyle>;
}

/** The time that a punch made now would carry. */
export function ServerClockText({ read, textStyle }: Props) {
  const [, redraw] = useReducer((draws: number) => draws + 1, 0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      // The wait is what is left of the current second, so a late tick doesn't push the later ones
      // back: at 5,300 ms it waits 700.
      timer = setTimeout(
        () => {
          redraw();
          wait();
        },
        SECOND - (phoneClock.now() % SECOND),
      );
    };
    wait();
    return () => clearTimeout(timer);
  }, []);

  // An undefined time leaves the text empty until a later tick brings one.
  const now = read();
  return (
    <AppText allowFontScaling={false} style={textStyle ?? styles.text}>
      {now && formatToLocalDateTime(joined(now), { showDate: false })}
    </AppText>
  );
}

const styles = StyleSheet.create({
  text: {
    width: 100,
    fontSize: textSize.body,
    fontWeight: 'bold',
    color: vars.$G_color_white,
    textAlign: 'center',
  },
});
