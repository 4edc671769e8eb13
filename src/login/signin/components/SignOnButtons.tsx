/*
 * Draws the buttons that lead to a company's own sign-in pages, and the divider that sets them
 * apart from the forms. The screen decides what a press does; the message on show is put away
 * first.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { LabeledDivider } from '@/ui/controls/text';
import { hideMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import type { SignOnPage } from '../../params';
import '../texts';

interface Props {
  pages: SignOnPage[];
  onPress: (page: SignOnPage) => void;
  /** The usual way in, not one beside the forms. */
  isMain?: boolean;
}

export const OtherWays = () => (
  <View style={styles.other}>
    <LabeledDivider content={t('mobile.module.multiplelogin.otherbuttonhint')} textStyle={styles.hint} />
  </View>
);

/** One button for each sign-in page of the company's own. */
export function SignOnButtons({ pages, onPress, isMain }: Props) {
  return (
    <View style={styles.list}>
      {pages.map((page) => {
        // weburl is the key, so two pages in one list must not share it. A page without a
        // displayName gets an empty title.
        const { weburl, displayName = '' } = page;
        // The message goes before onPress, so that one shown by onPress itself stays.
        const press = () => {
          hideMessage();
          onPress(page);
        };
        return isMain ? (
          <Button key={weburl} onPress={press} title={displayName} />
        ) : (
          <Button key={weburl} onPress={press} title={displayName} variant="secondary" />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  other: { marginTop: 20, marginBottom: 16 },
  hint: { fontSize: textSize.note, color: vars.$quiet_text_color },
  list: { alignSelf: 'stretch', gap: 12 },
});
