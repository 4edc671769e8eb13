/*
 * Builds the sentence asking for consent as one run of text with two pressable links inside it,
 * and a checkbox row around that sentence. The row hands its link handlers and red-dot flags
 * straight on to the sentence, adding its own opening and closing words. Nothing is stored here:
 * the parent holds whether the box is ticked and decides what a link opens.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { isEnablePrivacyProtocolRemind } from '@/core/db/localCaches';
import { t } from '@/core/i18n';
import { isChinese } from '@/core/validation';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../texts';

export interface ConsentLinks {
  onPressWebPrivacyAct: () => void;
  onPressServiceAgreement: () => void;
  /** Red dots: the text has changed since it was last read. */
  isDisplayPrivacyRedView?: boolean;
  isDisplayServerRedView?: boolean;
}

interface Props extends ConsentLinks {
  lead: string;
  end?: string;
  style?: StyleProp<TextStyle>;
}

/** What stands for "nothing" in the tenants' own wordings. */
const EMPTY = 'zzzzzz';

/** A sentence with links to the privacy policy and to the service agreement. */
export function ConsentText({ lead, end = '', style, ...links }: Props) {
  // A dot needs both this switch and the link's own changed flag; with the switch off, neither
  // link shows one.
  const remind = isEnablePrivacyProtocolRemind();
  // Called as a plain function, so its pieces land directly in the surrounding text and wrap with
  // it as one paragraph.
  const link = (text: string, onPress: () => void, isChanged: boolean | undefined) => {
    // Chinese runs on without spaces; other wordings get one on both sides of the link, so "read"
    // and "and" around "Policy" become "read Policy and" without spaces of their own.
    const space = isChinese(text) ? '' : ' ';
    return (
      <>
        {space}
        <AppText onPress={onPress} style={styles.link}>
          {text}
        </AppText>
        {space}
        {isChanged && remind && <AppText style={styles.dot}>● </AppText>}
      </>
    );
  };
  return (
    <AppText style={[styles.text, style]}>
      {lead}
      {link(t('mobile.module.loginpage.privacy'), links.onPressWebPrivacyAct, links.isDisplayPrivacyRedView)}
      {t('mobile.module.loginpage.two')}
      {link(
        t('mobile.module.loginpage.service'),
        links.onPressServiceAgreement,
        links.isDisplayServerRedView,
      )}
      {end === EMPTY ? '' : end}
    </AppText>
  );
}

/** The same as a box to tick, for the screens that people sign in on. */
export function ConsentLine({
  checked,
  onToggle,
  ...links
}: ConsentLinks & { checked: boolean; onToggle: () => void }) {
  // Used twice: the spoken label of the box and the visible sentence open with the same words. The
  // label leaves out the closing text.
  const lead = t('mobile.module.loginpage.one');
  return (
    <View style={styles.line}>
      <Touchable
        accessibilityLabel={[
          lead,
          t('mobile.module.loginpage.privacy'),
          t('mobile.module.loginpage.two'),
          t('mobile.module.loginpage.service'),
        ].join(' ')}
        accessibilityRole="checkbox"
        accessibilityState={{ checked }}
        aria-checked={checked}
        hitSlop={{ top: 12, bottom: 12, left: 12, right: 4 }}
        onPress={onToggle}
        style={styles.box}
      >
        <Icon name={checked ? 'checkbox_selected' : 'checkbox_common'} size={18} />
      </Touchable>
      {/* On an iPhone nothing inside an accessible view can be reached by itself. */}
      <Touchable
        accessibilityRole="none"
        accessible={false}
        onPress={onToggle}
        style={styles.sentence}
        tabIndex={-1}
      >
        <ConsentText {...links} end={t('mobile.module.loginpage.three')} lead={lead} style={styles.small} />
      </Touchable>
    </View>
  );
}

/**
 * The 18 high icon plus 1 of padding above and below makes 20, the line height of `small`, so the
 * box sits level with the sentence's first line.
 */
const styles = StyleSheet.create({
  text: { fontSize: textSize.body, lineHeight: 23, color: vars.$quiet_text_color },
  link: { color: vars.$link_text_color, textDecorationLine: 'underline' },
  dot: { color: vars.$aux_error_color, fontSize: 10 },
  line: { flexDirection: 'row', alignItems: 'flex-start' },
  box: { paddingVertical: 1, paddingEnd: 8 },
  sentence: { flexShrink: 1 },
  small: { fontSize: textSize.note, lineHeight: 20 },
});
