/*
 * Asks for a page address, typed or scanned, and opens it in the bridge's web view once it passes
 * the check. This screen stays beneath the page, so going back returns to the same address.
 */
import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Screen } from '@/ui/layout/Screen';
import { AddressField, isWebAddress, scanAddress } from './AddressField';

export default function JSBridgeDebugConfig({ navigation }: ScreenProps<'JSBridgeDebugConfig'>) {
  const [address, setAddress] = useState('');
  // Checked and opened in this form, while the field keeps its spaces.
  const webUrl = address.trim();
  const open = () =>
    isWebAddress(webUrl) && navigation.navigate('BridgeWebView', { title: '测试webview', webUrl });
  return (
    <Screen
      actions={[{ title: '扫码', onPress: () => scanAddress(navigation, setAddress) }]}
      footer={
        <ActionBar>
          <Button onPress={open} title={t('mobile.module.common.ok')} />
        </ActionBar>
      }
      onBack={navigation.goBack}
      title="配置H5地址"
    >
      <AddressField address={address} onChange={setAddress} />
    </Screen>
  );
}
