/*
 * Shows one box's major and minor and submits a job that renumbers the box. The job comes from
 * renumbering and is kept for as long as the screen is mounted. Back in the header and the
 * hardware back key both ask for confirmation first, while submit is handed the same exit without
 * the question.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { onBackKey } from '@/host/app';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { confirm } from '@/ui/overlays/confirm';
import { renumbering } from '../services/renumbering';
import '../texts';

export default function BeaconBoxUpdateView({ navigation, route }: ScreenProps<'changeBlueTooth'>) {
  const { data: box, callBack } = route.params;
  // Held in state so that one job serves every press of the button. Calling renumbering(box) in
  // the body would make a new job on each render.
  const [renumber] = useState(() => renumbering(box));
  const { submit, isSubmitting } = useSubmit();

  // The caller's callBack is optional and runs before this screen goes back.
  const leave = () => {
    callBack?.();
    navigation.goBack();
  };
  // Nobody can punch at a box whose new numbers the back end hasn't heard of.
  const back = async () => {
    const leaves = await confirm({
      message: t('mobile.module.updateBeacon.modaltip'),
      confirmText: t('mobile.module.updateBeacon.modalconfirm'),
      cancelText: t('mobile.module.updateBeacon.modalcancel'),
      danger: true,
    });
    if (leaves) leave();
  };
  // An effect event, because the listener is registered once but has to see the current
  // isSubmitting. It returns true even during a submit, when the press opens no dialog.
  const pressBackKey = useEffectEvent(() => {
    if (!isSubmitting) void back();
    return true;
  });
  // A swipe would leave without the question, so the gesture is off. The value from onBackKey is
  // the effect's cleanup.
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: false });
    return onBackKey(() => pressBackKey());
  }, [navigation]);

  const update = () =>
    submit(renumber, {
      success: t('mobile.module.updateBeacon.updatesuccess'),
      unknown: t('mobile.module.updateBeacon.unknown'),
      leave,
    });
  return (
    <Screen
      footer={
        <ActionBar>
          <Button busy={isSubmitting} onPress={update} title={t('mobile.module.common.submit')} />
        </ActionBar>
      }
      onBack={back}
      title={t('mobile.module.home.functions.s010525')}
    >
      <Card title={box.deviceName}>
        <DetailRow label={t('mobile.module.changebht.major')} value={box.major} />
        <DetailRow label={t('mobile.module.temporaryauth.minor')} value={box.minor} />
      </Card>
      <Notice text={t('mobile.module.updateBeacon.updatetip')} tone="info" />
    </Screen>
  );
}
