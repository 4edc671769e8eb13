import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { RequestError } from '@/core/net/types';
import { AppText } from '@/ui/controls/text';
import { FormButton, FormPage, KnownRow } from '@/ui/layout/FormPage';
import { hideMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import type { Proof } from '../services/proofs';
import { CodeEntry } from './CodeEntry';
import { GraphicCodeInput, usePictureCheck } from './GraphicCodeInput';
import { SlideVerifyBar } from './SlideVerifyBar';
import { useSentCode } from './useSentCode';
import '../texts';

interface Props {
  title: string;
  onBack: () => void;
  proof: Proof;
  /** The code was right. `clear` empties its field, for whoever comes back to it. */
  onPassed: (code: string, clear: () => void) => void;
  /** The first code goes out by itself, for somebody who has just asked for it. */
  sendsAtOnce?: boolean;
}

/** The screen on which a person proves a phone or an e-mail address: a slide, a code, and on. */
export function CodeCheck({ title, onBack, proof, onPassed, sendsAtOnce = false }: Props) {
  const [hasSlide, setSlide] = useState(!sendsAtOnce);
  const picture = usePictureCheck();
  const sent = useSentCode(proof);
  const isComplete = sent.code.length >= 4 && !picture.isHeldBack;

  const sendFirst = async () => {
    await sent.request();
    // One slide is enough. After a lost answer the code may be there all the same.
    setSlide(false);
  };
  const open = useEffectEvent(() => sendsAtOnce && sent.request());
  useEffect(() => void open(), []);

  const next = () =>
    withLoading(async () => {
      hideMessage();
      try {
        await proof.check(sent.code);
      } catch (error) {
        showError(error);
        if (error instanceof RequestError && error.refused) picture.countMistake();
        return;
      }
      // May start a wait of its own, so that the person sees a single one.
      onPassed(sent.code, () => sent.setCode(''));
    });

  return (
    <FormPage onBack={onBack} title={title}>
      <KnownRow label={proof.label} value={proof.account} />
      {hasSlide ? (
        <View style={styles.slide}>
          <AppText style={styles.notice}>{t('mobile.module.mine.chart.verify.notice.title')}</AppText>
          <SlideVerifyBar successCallback={sendFirst} />
        </View>
      ) : (
        <>
          {picture.isNeeded && <GraphicCodeInput {...picture.input} showLine style={styles.picture} />}
          <CodeEntry
            account={proof.account}
            autoFocus
            isHeldBack={picture.isHeldBack}
            onSubmit={() => isComplete && next()}
            sent={sent}
          />
          <FormButton disabled={!isComplete} onPress={next} title={t('mobile.module.common.next')} />
        </>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: 14, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  slide: { marginTop: 12 },
  picture: { marginBottom: 14 },
});
