/*
 * Runs the pages that are opened with a token in their address. The address is loaded for the
 * route's name, some routes also get the login record by a call, and the page's messages can end
 * the screen.
 */
import { useRef } from 'react';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { readJson, readRecord } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { showMessage } from '@/ui/overlays/message';
import { PageScreen } from '../PageScreen';
import { pageLoginRecord } from '../pageLoginRecord';
import {
  getsLogin,
  isSubPageOf,
  type TokenRoute,
  tokenPageAddress,
  tokenPages,
} from '../services/tokenPages';
import '../texts';

export default function TokenPage({ navigation, route: { name } }: ScreenProps<TokenRoute>) {
  const address = useLatest(name, { load: (route, { tag }) => tokenPageAddress(route, tag) });
  // A ref changes at once, without waiting for a render, so a second message that arrives while
  // the screen is closing is dropped.
  const isLeaving = useRef(false);

  // What counts depends on the route: `{"result":true}` ends `UpdateShift`, and
  // `{"data":"closeWebview"}` ends `EntryH5` or `Dimission`. Only the shift change also sends the
  // refresh event and shows the success message.
  const hear = (message: string) => {
    const { result, data } = readRecord(readJson(message));
    const isChanged = name === 'UpdateShift' && result === true;
    const asksToClose = (name === 'EntryH5' || name === 'Dimission') && data === 'closeWebview';
    if (isLeaving.current || !(isChanged || asksToClose)) return;
    isLeaving.current = true;
    navigation.goBack();
    if (!isChanged) return;
    emit('REFRESH_CORNER_EVENT', true);
    showMessage('success', t('mobile.module.updateshift.success'));
  };
  return (
    <PageScreen
      address={address}
      isSubPage={(shown) => isSubPageOf(name, shown)}
      navigation={navigation}
      onMessage={hear}
      startUp={getsLogin(name) ? { call: 'appLoginInfo', record: pageLoginRecord() } : undefined}
      title={t(`mobile.module.home.functions.${tokenPages[name].code}`)}
    />
  );
}
