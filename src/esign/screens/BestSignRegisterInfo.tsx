/*
 * Shows a registered person what is on record, with the phone, identity and bank card numbers
 * partly starred, and offers a link to register again. The record comes as `status` from
 * WhenRegistered, which calls the function given as its child. The route name picks the layout:
 * under the NewUI name the rows are stacked and the link leads to the NewUI retry page.
 */
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Card } from '@/ui/layout/Card';
import { Notice } from '@/ui/layout/Notice';
import { Screen } from '@/ui/layout/Screen';
import { DetailRow } from '@/ui/lists/DetailRow';
import { QuestionLink } from '../components/fields';
import { WhenRegistered } from '../components/WhenRegistered';
import { registeredPhone } from '../services/status';
import '../texts';

/**
 * `shown` and `tail` are slice positions, and `stars` is a fixed count whatever was hidden. With
 * 3, 6, 9 the phone 13812345678 becomes 138******78; a negative tail counts from the end, so 6,
 * 10, -2 keeps the first six and last two characters of an identity number. An empty text stays
 * empty. The left-to-right mark in front keeps digits and stars in order within right-to-left
 * text.
 */
const masked = (text: string, shown: number, stars: number, tail: number) =>
  text && `\u200e${text.slice(0, shown)}${'*'.repeat(stars)}${text.slice(tail)}`;

export default function BestSignRegisterInfo({
  navigation,
  route,
}: ScreenProps<'BestSignRegisterInfo' | 'BestSignRegisterInfoNewUI'>) {
  const isNew = route.name === 'BestSignRegisterInfoNewUI';
  // The retry gets 'Tab' as its way back, whatever page led here.
  const retry = () =>
    navigation.navigate(isNew ? 'NewRetryBindPhoneNewUI' : 'NewRetryBindPhone', { backAct: 'Tab' });
  const row = (key: string, value: string) => <DetailRow label={t(key)} stacked={isNew} value={value} />;
  return (
    <WhenRegistered navigation={navigation}>
      {(status) => (
        <Screen onBack={navigation.goBack} title={t('mobile.module.mine.identify.title')}>
          <Notice
            text={t(`mobile.module.bestsign.registeredby${status.bankCard ? 'Card' : 'Phone'}`)}
            tone="success"
          />
          <Card>
            {row('mobile.module.common.name', status.name)}
            {row('mobile.module.bestsign.phoneNum', masked(registeredPhone(status), 3, 6, 9))}
            {row('mobile.module.bestsign.idCard', masked(status.identity, 6, 10, -2))}
            {status.bankCard !== '' &&
              row('mobile.module.bestsign.bankCard', masked(status.bankCard, 4, 10, -4))}
          </Card>
          <QuestionLink
            link={t('mobile.module.bestsign.bestInfoTryAgain')}
            onPress={retry}
            question={t('mobile.module.bestsign.bestInfoError')}
          />
        </Screen>
      )}
    </WhenRegistered>
  );
}
