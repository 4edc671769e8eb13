/*
 * Edits a copy of the opener's address and gives it back on confirmation. Typing and scanning
 * write to the same state. Confirming checks that state and calls doneCallback, while reset calls
 * resetCallback without looking at the field; both then go back. Closing calls neither.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { AddressField, isWebAddress, scanAddress } from './AddressField';
import '../icons';
import '../texts';

export default function DebugConfig({ navigation, route }: ScreenProps<'DebugConfig'>) {
  const { webUrl, doneCallback, resetCallback } = route.params;
  // The parameter only seeds the state, so a later change of it would not replace what was typed.
  const [address, setAddress] = useState(webUrl);
  const reset = () => {
    resetCallback();
    navigation.goBack();
  };
  const done = () => {
    // A refused address leaves the screen open with the text as typed.
    if (!isWebAddress(address.trim())) return;
    doneCallback(address.trim());
    navigation.goBack();
  };
  return (
    <Screen
      footer={
        <ActionBar>
          <Button onPress={reset} title={t('mobile.module.myform.reset')} variant="secondary" />
          <Button onPress={done} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onClose={() => navigation.goBack()}
      title={t('mobile.module.myform.nav.menu.picker')}
    >
      <AddressField address={address} onChange={setAddress} />
      <Section>
        <ListRow
          icon="scanning"
          onPress={() => scanAddress(navigation, setAddress)}
          title="扫描二维码获取url"
        />
      </Section>
    </Screen>
  );
}
