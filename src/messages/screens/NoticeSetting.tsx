/*
 * Shows whether the system lets the app send notifications and leads to the system's settings to
 * change that. Pressing the switch doesn't move it: it asks for confirmation and opens the
 * settings. The permission is checked again when the app returns to the foreground, and that is
 * how a change made there reaches the switch.
 */
import { useEffect, useEffectEvent } from 'react';
import { device } from '@/core/device';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { onForeground } from '@/host/app';
import { gotoSelfSetting, hasPermission } from '@/host/permissions';
import { SwitchCard } from '@/ui/forms/SwitchCard';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import '../texts';

/**
 * A check that fails counts as off, so the callers needn't handle errors.
 */
const checkNotification = () => hasPermission('notifications').catch(() => false);

/** These phones get notices while the app is closed. */
const isVIPMobile = () => !device.isAndroid || /huawei|mi|meizu/i.test(device.mobileName);

/**
 * Being off comes first, whatever the phone. Only when notices are on does the kind of phone
 * decide between the two other hints.
 */
function hintOf(isOn: boolean): string {
  if (!isOn) return t('mobile.module.notification.setting.requestalert');
  return t(
    isVIPMobile()
      ? 'mobile.module.notification.setting.keepopen'
      : 'mobile.module.notification.setting.hasturnon',
  );
}

async function offerSettings(): Promise<void> {
  // Asks the system anew instead of relying on the state on screen, so that the question fits the
  // permission as it is now.
  const [message, confirmText] = (await checkNotification())
    ? [t('mobile.module.notification.setting.turnoffalert'), t('mobile.module.notification.setting.turnoff')]
    : [t('mobile.module.notification.setting.requestalert'), t('mobile.module.notification.setting.turnon')];
  if (!(await confirm({ message, confirmText }))) return;
  // If the settings couldn't be opened, the person is told to go there by hand.
  if (!(await gotoSelfSetting())) showMessage('warning', t('mobile.messages.settings.byhand'));
}

/** Mirrors the system's permission, which only the system's settings change. */
export default function NoticeSetting({ navigation }: ScreenProps<'NoticeSetting' | 'NoticeSettingNewUI'>) {
  // `isOn` is undefined until the first answer, and the hint is left out for that long, so it
  // doesn't claim that notices are off.
  const { data: isOn, reload } = useLatest(null, { load: checkNotification });
  const checkAgain = useEffectEvent(() => void reload());
  // Subscribes once for the life of the screen. The effect event still calls the latest `reload`,
  // which therefore needn't be a dependency.
  useEffect(() => onForeground(() => checkAgain()), []);

  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.notification.setting.settings')}>
      <Section note={isOn === undefined ? undefined : hintOf(isOn)}>
        <SwitchCard
          onPress={offerSettings}
          switchState={isOn}
          title={t('mobile.module.notification.setting.newmessage')}
          topLine={false}
        />
      </Section>
    </Screen>
  );
}
