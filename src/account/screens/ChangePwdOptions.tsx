import { useState } from 'react';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { wayByEmail, wayBySms } from '@/login/verify';
import { FormButton, FormPage } from '@/ui/FormPage';
import { hideMessage, showMessage } from '@/ui/message';
import { ChannelChoice, usualChannel } from '../components/ChannelChoice';

/** How the code for a new password is to come. */
export default function ChangePwdOptions({ navigation, route }: ScreenProps<'ChangePwdOptions'>) {
  const [channel, setChannel] = useState(usualChannel);
  const next = () => {
    hideMessage();
    const way = channel === 'sms' ? wayBySms(route.params) : wayByEmail(route.params);
    if ('error' in way) showMessage('error', t(way.error));
    else navigation.navigate(way.name, way.params);
  };
  return (
    <FormPage onBack={() => navigation.goBack()} title={t('mobile.module.login.updatepwd')}>
      <ChannelChoice channel={channel} onChange={setChannel} />
      <FormButton onPressBtn={next} title={t('mobile.module.common.next')} />
    </FormPage>
  );
}
