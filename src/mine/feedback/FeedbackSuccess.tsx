import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { PageNote } from '@/ui/layout/PageNote';
import { Screen } from '@/ui/layout/Screen';
import '@/ui/media/pictures';
import '../texts';

/** Elsewhere that text ends a sentence. */
const capitalized = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The form has closed already, so every way back ends on the tabs. */
export default function FeedbackSuccess({
  navigation,
}: ScreenProps<'FeedbackSuccess' | 'FeedbackSuccessNewUI'>) {
  return (
    <Screen ground="white" onBack={navigation.popToTop} title={t('mobile.module.mine.feedback.title')}>
      <PageNote
        button={t('mobile.module.common.back')}
        onPress={() => navigation.popToTop()}
        picture="success"
        text={t('mobile.module.mine.newfeedback.successDeatail')}
        title={capitalized(t('mobile.module.myinfonew.savesuccess'))}
      />
    </Screen>
  );
}
