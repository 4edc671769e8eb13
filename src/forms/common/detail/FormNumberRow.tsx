/*
 * Shows a form's number with a link beside it that copies the number. The outcome of the copy is
 * told in a message, success or not.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { copyText } from '@/host/clipboard';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { DetailRow } from '@/ui/lists/DetailRow';
import { showMessage } from '@/ui/overlays/message';
import { textSize, vars } from '@/ui/theme';
import '@/forms/texts';

export function FormNumberRow({ number }: { number: string }) {
  const copy = async () => {
    // Waits for the outcome, so success is announced only once `copyText` has reported it.
    const isCopied = await copyText(number);
    if (isCopied) showMessage('success', t('mobile.module.detail.msg.copysuccess'));
    else showMessage('error', t('mobile.forms.detail.notcopied'));
  };
  return (
    <DetailRow label={t('mobile.module.common.formnumber')}>
      <View style={styles.row}>
        <AppText selectable style={styles.number}>
          {number}
        </AppText>
        <Touchable hitSlop={12} onPress={copy}>
          <AppText style={styles.link}>{t('mobile.module.verify.copyformnumber')}</AppText>
        </Touchable>
      </View>
    </DetailRow>
  );
}

/**
 * A long number shrinks and breaks within the row, and the link wraps to the next line when both
 * do not fit. `justifyContent` keeps them at the right edge either way.
 */
const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 10 },
  number: { flexShrink: 1, fontSize: textSize.body, lineHeight: 21, color: vars.$title_text_color },
  link: { fontSize: textSize.small, lineHeight: 21, color: vars.$link_text_color },
});
