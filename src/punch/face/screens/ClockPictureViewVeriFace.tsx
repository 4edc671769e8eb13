/*
 * Has the photo of a punch compared with the person's face and decides whether the punch may go
 * on. PunchPhoto calls verify with the picture and gets back a FaceCheck, or undefined when the
 * punch must stop. A failed comparison stops it only where the company's verifyFaceLimitPunch is
 * on; then a dialog offers another picture or leaves. Elsewhere the punch goes on, marked as not
 * passed.
 */
import { useEffect, useRef, useState } from 'react';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import { ABORT, RequestError } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { BarButton, BarHint, CameraBar } from '@/punch/camera/components/CameraBar';
import { type FaceCheck, PunchPhoto } from '@/punch/camera/components/PunchPhoto';
import { Dialog } from '@/ui/overlays/Dialog';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { verifyPersonFace } from '../services/faces';
import '../../texts';

/** The photo of a punch, whose face the back end compares with the person's. */
export default function ClockPictureViewVeriFace({
  navigation,
  route: { params },
}: ScreenProps<'ClockPictureViewVeriFace'>) {
  const refused = useRef<ModalHandle>(null);
  const [refusal, setRefusal] = useState('');
  useEffect(() => {
    localActionLog('打卡辅助验证-人脸识别拍照成功');
    // Ends a comparison that is still running when the screen closes.
    return () => ABORT('verifyPersonFace');
  }, []);

  const verify = async (picture: string): Promise<FaceCheck | undefined> => {
    localActionLog('打卡辅助验证-开始人脸识别');
    try {
      await verifyPersonFace(picture);
      localActionLog('打卡辅助验证-人脸识别成功');
      return { passed: true, verifiedOffline: false };
    } catch (error) {
      // An error that isn't a RequestError gives an empty text and no useCache, so it is treated
      // like a refusal without a reason.
      const { text = '', useCache = false } = error instanceof RequestError ? error : {};
      localActionLog(`打卡辅助验证-人脸识别失败:${JSON.stringify(text)}`);
      // The punch goes on, but an unchecked face must not pass for a checked one.
      if (useCache) return { passed: false, verifiedOffline: true };
      // Comes after useCache, so a face that couldn't be checked doesn't stop the punch even where
      // the limit is on.
      if (!session.companyResponseData?.verNine?.verifyFaceLimitPunch) {
        return { passed: false, verifiedOffline: false };
      }
      // Nothing is returned from here on: undefined keeps PunchPhoto from answering the punch, and
      // the dialog decides. An empty refusal shows the general message.
      setRefusal(text);
      refused.current?.open();
    }
  };
  // Gives up this punch: returns to the clock first, then tells it that a new scan is needed.
  const leave = () => {
    params.returnToClockCallback();
    params.needRescanCallback();
  };
  return (
    <PunchPhoto check={verify} isAutomatic navigation={navigation} params={params}>
      {() => (
        <>
          <CameraBar>
            <BarButton onPress={leave} title={t('mobile.module.common.cancel')} />
            <BarHint text={t('mobile.module.clock.facedetect.identifying')} />
          </CameraBar>
          <Dialog
            cancel={{
              onPress: () => {
                refused.current?.close();
                leave();
              },
            }}
            confirm={{
              title: t('mobile.module.clock.facedetect.tryagain'),
              // Goes back to the camera without calling back, so the same punch continues with the
              // next picture.
              onPress: () => navigation.goBack(),
            }}
            message={refusal || t('mobile.module.clock.veriface.error')}
            ref={refused}
          />
        </>
      )}
    </PunchPhoto>
  );
}
