/*
 * Shows the annual report as a web page and offers its pictures for sharing or saving. The address
 * is loaded for the way the person came, and opening the page also marks the report's notice as
 * dealt with before the unread counts are fetched again. Messages from the page go through `hear`,
 * which lets one picture at a time on to the action sheet.
 */
import { useEffect, useRef } from 'react';
import { AppConfig } from '@/core/config';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { actionSheet } from '@/ui/overlays/actionSheet';
import { PageScreen } from '@/web/PageScreen';
import { settingsAction } from '../components/settingsAction';
import { reportAddress, saveAnnualData, sharedPicture, updateAnnualNotice } from '../services/annualReport';
import { updateNotice } from '../services/messages';
import { savePicture, sharePicture } from '../services/pictures';
import { refreshUnread, refreshUnreadTotal } from '../services/unread';
import '../texts';

const SOURCE = 'personalAnnualReport';

/** `memo` is what the report's statistics call it. */
const targets = [
  { title: 'mobile.module.notification.annual.wechat', memo: '分享微信', act: sharePicture },
  { title: 'mobile.module.notification.annual.wechatTimeLine', memo: '分享微信朋友圈', act: sharePicture },
  { title: 'mobile.module.notification.annual.save', memo: '分享图片保存', act: savePicture },
];

async function offerSharing(picture: string): Promise<void> {
  // The memo doubles as the key of the action, so the sheet's answer leads straight back to its
  // target. An answer that matches none ends here, with nothing recorded or shared.
  const memo = await actionSheet({ actions: targets.map((one) => ({ key: one.memo, title: t(one.title) })) });
  const target = targets.find((one) => one.memo === memo);
  if (!target) return;
  saveAnnualData(target.memo);
  await target.act(picture);
}

export default function AnnualReport({ navigation, route }: ScreenProps<'AnnualReport'>) {
  const { type } = route.params;
  const address = useLatest(type, { load: reportAddress });
  // A ref, not state: a second message that arrives before the next render must already see the
  // change.
  const isSharing = useRef(false);

  useEffect(() => {
    const refresh = type === 'list' ? refreshUnread : refreshUnreadTotal;
    // The refresh waits for both updates, or it could still count this notice. `allSettled` lets
    // it run even if one of them fails.
    void Promise.allSettled([updateAnnualNotice(), updateNotice(SOURCE)]).then(refresh);
  }, [type]);

  const hear = async (message: string) => {
    const picture = sharedPicture(message);
    // Messages without a picture are ignored, and so is a picture that comes while the sheet for
    // an earlier one is still open.
    if (!picture || isSharing.current) return;
    isSharing.current = true;
    await offerSharing(picture);
    isSharing.current = false;
  };

  return (
    <PageScreen
      actions={[settingsAction(navigation, SOURCE)]}
      address={AppConfig.annualH5Address ? address : ''}
      globals={{ avatar: session.loginResponseData?.userInfo?.HeadImgUrl ?? '' }}
      navigation={navigation}
      onMessage={hear}
      title={t('mobile.module.notification.annual.annualtitle')}
    />
  );
}
