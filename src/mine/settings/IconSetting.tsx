/*
 * Lets a person pick the app's icon on the home screen. `showIconInUse` supplies the number of the
 * present icon, which is marked until a row is tapped. Confirming hands the marked number to the
 * phone, then calls `showIconInUse` again so that the logo inside the app follows, and only then
 * goes back. A failure in either step shows a message and keeps the screen open.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { changeIcon } from '@/host/appIcon';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Picture } from '@/ui/media/picture';
import { showMessage } from '@/ui/overlays/message';
import { AppIconChoices, showIconInUse } from './appIcons';
import '../texts';

export default function IconSetting({ navigation }: ScreenProps<'IconSetting'>) {
  // More than a read: loading also sets the logo that the app's screens show to the icon in use.
  const inUse = useLatest('icon', { load: showIconInUse });
  const [tapped, tap] = useState<number>();
  // A tap wins over the loaded number, even when that arrives later. Icon 0 is a real choice, so
  // the tests here are for undefined; a test for truth would ignore it.
  const marked = tapped ?? inUse.data;
  const apply = async () => {
    // Neither a tap nor a known icon yet: there is no number to hand over. The button is disabled
    // in the same case.
    if (marked === undefined) return;
    try {
      await changeIcon(marked);
      // Asks the phone again instead of relying on `marked`, so the logo shows the icon that the
      // phone reports after the change.
      await showIconInUse();
      navigation.goBack();
    } catch {
      showMessage('error', t('mobile.module.mine.icon.failed'));
    }
  };
  return (
    <Screen
      footer={
        <ActionBar>
          <Button disabled={marked === undefined} onPress={apply} title={t('mobile.module.common.confirm')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title={t('mobile.module.mine.aboutus.iconsetting')}
    >
      <Section>
        {AppIconChoices.map(({ type, image }) => (
          <ListRow
            checked={type === marked}
            key={type}
            mark="radio"
            onPress={() => tap(type)}
            start={<Picture name={image} size={42} />}
            title={t(`mobile.module.mine.icon.color${type}`)}
          />
        ))}
      </Section>
    </Screen>
  );
}
