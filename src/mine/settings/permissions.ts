/*
 * Holds the number and texts of each permission and the steps around asking for it in the phone's
 * settings. `usePermission` follows the state of one permission for as long as a component is
 * mounted. `explainRefusal` asks first and goes through `openPhoneSettings` only if the person
 * agrees. Nothing here reports back what was changed in the settings; that shows when the app
 * returns to the foreground and `usePermission` reads again.
 */
import { useEffect, useState } from 'react';
import { t } from '@/core/i18n';
import { onForeground } from '@/host/app';
import { gotoSelfSetting, hasPermission } from '@/host/permissions';
import type { Permission } from '@/host/permissions/types';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import '../texts';

/** `type` is the number by which routes name it. */
export const permissionKinds: Record<Permission, { type: number; title: string; purpose: string }> = {
  location: {
    type: 1,
    title: 'mobile.module.mine.system.location',
    purpose: 'mobile.module.mine.system.systemmanagerment.location',
  },
  camera: {
    type: 2,
    title: 'mobile.module.mine.system.camera',
    purpose: 'mobile.module.mine.system.systemmanagerment.camera',
  },
  storage: {
    type: 3,
    title: 'mobile.module.mine.system.save',
    purpose: 'mobile.module.mine.system.systemmanagerment.save',
  },
  calendar: {
    type: 4,
    title: 'mobile.module.mine.system.calendar',
    purpose: 'mobile.module.mine.system.systemmanagerment.calendar',
  },
  notifications: {
    type: 6,
    title: 'mobile.module.mine.system.notice',
    purpose: 'mobile.module.mine.system.systemmanagerment.notice',
  },
};

/** Undefined until the phone has answered. Read again on coming back from its settings. */
export function usePermission(permission: Permission): boolean | undefined {
  // Three states: a caller that treats undefined like false would show a refusal before the phone
  // has answered.
  const [isGranted, setGranted] = useState<boolean>();
  useEffect(() => {
    // A failed read is swallowed and leaves the last known state, or undefined if there was none.
    const read = () => void hasPermission(permission).then(setGranted, () => {});
    read();
    // What `onForeground` returns is the effect's cleanup, so listening ends when the component
    // goes or is given another permission.
    return onForeground(read);
  }, [permission]);
  return isGranted;
}

export async function openPhoneSettings(): Promise<void> {
  // When the settings can't be opened, the person is told to change it by hand. That is a message
  // and not a rejection, so callers need no handling for it.
  if (!(await gotoSelfSetting())) showMessage('warning', t('mobile.module.mine.system.nosettings'));
}

/**
 * Declining resolves quietly, just as agreeing does, so a caller can't tell the two apart.
 */
export async function explainRefusal(title: string, message: string): Promise<void> {
  if (await confirm({ title, message, confirmText: t('mobile.module.mine.system.open') }))
    await openPhoneSettings();
}
