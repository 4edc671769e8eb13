/*
 * Lists the app's permissions, each with its present state, and opens the detail screen of the one
 * that is tapped. Each row reads its own state through `usePermission`, so the rows fill in
 * independently and refresh when the app comes back to the foreground. Only the number of a
 * permission travels to `SystemDetail`, which looks the permission up again from it.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { permissions } from '@/host/permissions';
import type { Permission } from '@/host/permissions/types';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { permissionKinds, usePermission } from './permissions';
import '../texts';

/**
 * A component of its own because hooks may not be called inside the callback of `map`; this way
 * each permission has its own state and its own listener.
 */
function PermissionRow({ permission, onOpen }: { permission: Permission; onOpen: (type: number) => void }) {
  const isGranted = usePermission(permission);
  const { type, title } = permissionKinds[permission];
  // Undefined would read as not allowed here, so the row leaves its value out until the phone has
  // answered.
  const state = t(isGranted ? 'mobile.module.mine.system.allow' : 'mobile.module.mine.system.notallow');
  return (
    <ListRow
      onPress={() => onOpen(type)}
      title={t(title)}
      value={isGranted === undefined ? undefined : state}
    />
  );
}

export default function SystemSetting({ navigation }: ScreenProps<'SystemSetting'>) {
  return (
    <Screen onBack={navigation.goBack} title={t('mobile.module.mine.system.systemmanagerment.title')}>
      <Section note={t('mobile.module.mine.system.systemmanagerment.detail.content')}>
        {permissions.map((permission) => (
          <PermissionRow
            key={permission}
            onOpen={(type) => navigation.navigate('SystemDetail', { type })}
            permission={permission}
          />
        ))}
      </Section>
    </Screen>
  );
}
