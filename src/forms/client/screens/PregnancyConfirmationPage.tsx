/*
 * Shows the pregnancy declaration with a button to refuse and one to confirm. The answer travels
 * back to the opener through callbacks in the route params, not through shared state.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { ReadingPage } from '../components/ReadingPage';
import '../texts';

const paragraphs = [
  'mobile.module.pregnancy.apply.confirmationdetail1',
  'mobile.module.pregnancy.apply.confirmationdetail2',
  'mobile.module.pregnancy.apply.confirmationdetail3',
];

export default function PregnancyConfirmationPage(
  props: ScreenProps<'ConfirmationDetail' | 'ConfirmationDetailNew'>,
) {
  // Params may be missing, so both callbacks are optional; the buttons then just close the page.
  const { agreeCallBack, refuseCallBack } = props.route.params ?? {};
  // The callback runs before goBack, so it has been called by the time this page is left.
  const answer = (callBack?: () => void) => {
    callBack?.();
    props.navigation.goBack();
  };
  const buttons = (
    <>
      <Button
        onPress={() => answer(refuseCallBack)}
        title={t('mobile.module.common.refuse')}
        variant="secondary"
      />
      <Button onPress={() => answer(agreeCallBack)} title={t('mobile.module.common.confirm')} />
    </>
  );
  return <ReadingPage {...props} buttons={buttons} paragraphs={paragraphs} />;
}
