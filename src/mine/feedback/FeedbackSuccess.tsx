import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Screen } from '@/ui/layout/Screen';
import { Success } from '@/ui/layout/Success';
import '../texts';

/** Elsewhere that text ends a sentence. */
const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The form has closed already, so every way back ends on the tabs. */
export default function FeedbackSuccess({
  navigation,
}: ScreenProps<'FeedbackSuccess' | 'FeedbackSuccessNewUI'>) {
  return (
    <Screen ground="white" onBack={navigation.popToTop} title={t('mobile.module.mine.feedback.title')}>
      <Success
        button={t('mobile.module.common.back')}
        onPress={() => navigation.popToTop()}
        detail={t('mobile.module.mine.newfeedback.successDeatail')}
        text={capitalized(t('mobile.module.myinfonew.savesuccess'))}
      />
    </Screen>
  );
}
