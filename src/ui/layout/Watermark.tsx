/*
 * Covers a page with rows of slanted, faint text that say who is looking at it. The overlay takes
 * its text from the company's settings or, without them, from a fixed rule, and an empty text
 * means no mark. `session` and the clock are read while drawing, so a change shows with the next
 * draw. The plain variant uses neither and repeats the text it is given.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { formatToLocalDateTime, getCurrentTime } from '@/core/dates';
import { session } from '@/core/session';
import { AppText } from '@/ui/controls/text';
import { textSize } from '@/ui/theme';

/** Who looks at a page, and when. `scope` lists the modules whose pages say so, `display` the parts as digits. */
export function getMaskText(code: string, scope = '', display = ''): string {
  // An empty string contains an empty `code`, so an empty scope needs its own check.
  if (!scope.includes(code) || !scope || !display) return '';
  const { EmpName, EnglishName, phoneNumber = '', EmpID } = session.loginResponseData?.userInfo ?? {};
  // 0 stands for all parts; '13' gives the name and `EmpID`. A missing value becomes empty text,
  // not "undefined".
  const part = (digit: string, text: string | undefined) =>
    display.includes('0') || display.includes(digit) ? (text ?? '') : '';
  const name = part('1', EmpName || EnglishName);
  // 13800000001 shows as 0001; a number of four digits or fewer is left out.
  const phone = part('2', phoneNumber.length > 4 ? phoneNumber.slice(-4) : '');
  const time = part('4', formatToLocalDateTime(getCurrentTime('YYYY-MM-DD HH:mm:ss')));
  return `${name} ${phone} \n ${part('3', EmpID)} ${time}`;
}

function maskOf(code: string): string {
  const { standardConfig, verNine } = session.companyResponseData ?? {};
  // Once this is enabled the company's lists decide alone: with either of them missing, no page is
  // marked.
  if (standardConfig?.useMobilePlatform?.configEnable) {
    const { scope, display } = session.mobileplatInfo?.company ?? {};
    return getMaskText(code, scope, display);
  }
  // The code serves as its own scope here, so the check in `getMaskText` passes.
  const isMarked = code === 'S010482' || (code === 'S010010' && verNine?.enablePhoto);
  return isMarked ? getMaskText(code, code, '0') : '';
}

/** Faint enough to read the page; phones differ in how much they show. */
function opacity(): number {
  const styleColor = session.mobileplatInfo?.company?.styleColor ?? '';
  // A 1 wins over a 3. Android doubles the value up to 0.3: 0.05 becomes 0.1, but 0.2 stays at 0.3
  // instead of 0.4.
  const faint = styleColor.includes('1') ? 0.05 : styleColor.includes('3') ? 0.2 : 0.1;
  return Platform.OS === 'android' ? Math.min(faint * 2, 0.3) : faint;
}

const ROWS = Array.from({ length: 14 }, (_, row) => row);

/** Names the person, for pages whose pictures get around. */
export function WatermarkOverlay({ scope = '' }: { scope?: string }) {
  const text = maskOf(scope);
  const isWhite = scope === 'S010010' || scope === 'S010482';
  // These two pages get the white ground even without a text.
  if (!text && !isWhite) return null;
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.layer, isWhite && styles.white]}
    >
      {ROWS.map((row) => (
        <View key={row} style={[styles.row, row % 2 ? styles.right : styles.left]}>
          <AppText allowFontScaling={false} numberOfLines={3} style={[styles.text, { opacity: opacity() }]}>
            {text}
          </AppText>
        </View>
      ))}
    </View>
  );
}

/** Any text, over and over on white. */
export function PlainWatermark({ maskText }: { maskText: string }) {
  return (
    <View aria-hidden pointerEvents="none" style={[StyleSheet.absoluteFill, styles.layer, styles.white]}>
      {ROWS.map((row) => (
        <AppText allowFontScaling={false} key={row} numberOfLines={1} style={styles.plain}>
          {maskText.repeat(3)}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: '#fff' },
  plain: {
    marginTop: 40,
    marginStart: -30,
    fontSize: textSize.body,
    color: '#9C9C9C',
    opacity: Platform.OS === 'android' ? 0.2 : 0.3,
    transform: [{ rotate: '-30deg' }],
  },
  layer: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  row: { transform: [{ rotate: '-20deg' }] },
  left: { marginStart: -200 },
  right: { marginEnd: -200 },
  text: { marginTop: 40, fontSize: textSize.body, color: '#000' },
});
