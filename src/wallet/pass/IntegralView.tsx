/*
 * Registers a person with the points service and then moves on to the points pages. Two ways lead
 * into `open`: the button, when the identity is already known, and the `RegisterIntegral` event.
 * `progress` is both the value of the bar and the state of the run: 0 is idle, `SENT` is under
 * way, and `OPENED` starts the timer that leaves this screen.
 */
import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { useEvent } from '@/core/useEvent';
import { knownVerifyStatus, registeredPhone } from '@/esign';
import type { Registered } from '@/esign/events';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { confirm } from '@/ui/overlays/confirm';
import { type ProgressBarHandle, ProgressBarModal } from '@/ui/overlays/ProgressBarModal';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { Balance } from '../components/Balance';
import { openPoints } from './pointsPages';
import '../icons';
import '../texts';

/** The points service needs a moment to learn of the person. */
const SETTLE_MS = 1500;
const [SENT, OPENED] = [0.5, 0.9];

/** Where a person's points are opened, once. */
export default function IntegralView({ navigation }: ScreenProps<'IntegralView'>) {
  const [progress, setProgress] = useState(0);
  const bar = useRef<ProgressBarHandle>(null);

  const open = async (person: Registered) => {
    // A value above 0 means that a run is under way or done. A failure sets it back to 0, so the
    // person can try again.
    if (progress > 0) return;
    setProgress(SENT);
    bar.current?.open(t('mobile.module.mine.identify.openning'));
    try {
      await openPoints(person);
      setProgress(OPENED);
    } catch (error) {
      bar.current?.close();
      setProgress(0);
      showError(error);
    }
  };
  useEvent('RegisterIntegral', open);
  useEffect(() => {
    if (progress !== OPENED) return;
    // Leaving the screen cancels the timer, so a late `replace` can't pull the person away from
    // another page. `replace` also keeps this screen out of the way back.
    const timer = setTimeout(() => {
      bar.current?.close();
      navigation.replace('IntegralViewH5');
    }, SETTLE_MS);
    return () => clearTimeout(timer);
  }, [progress, navigation]);

  const start = async () => {
    const status = await withLoading(knownVerifyStatus);
    // A known identity goes straight to `open`, without the question or the registration pages.
    if (status.identity) return open({ ...status, mobile: registeredPhone(status) });
    const question = {
      title: t('mobile.module.mine.identify.title'),
      message: t('mobile.module.mine.identify.msg'),
      confirmText: t('mobile.module.bestsign.go'),
    };
    // A refusal changes nothing and leaves the person here.
    if (await confirm(question)) navigation.navigate('NewPhoneRegister', { backAct: 'IntegralView' });
  };

  return (
    <Screen
      actions={[
        {
          title: t('mobile.module.mine.integral.help'),
          icon: 'help_green',
          onPress: () => navigation.navigate('IntegralExplainViewH5'),
        },
      ]}
      footer={
        <ActionBar>
          <Button onPress={() => start().catch(showError)} title={t('mobile.module.mine.integral.open')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.zarn.integral')}
    >
      <Balance amount="???" label={t('mobile.module.mine.current.integral')} />
      <ProgressBarModal progress={progress} ref={bar} />
    </Screen>
  );
}
