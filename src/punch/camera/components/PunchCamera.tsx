/*
 * Runs the screen that gets a picture from the camera and hands it to onPhoto. Face counts go from
 * the camera into a FaceWatch, which calls back either to take the photo or to show that no face
 * was found; the shutter uses the same take. Manual mode, a missing face and camera trouble each
 * keep the watch from running, and a new round starts it afresh.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { Navigation } from '@/core/routes';
import { useIsInFront } from '@/ui/layout/useIsInFront';
import { showMessage } from '@/ui/overlays/message';
import type { PunchCameraParams, PunchPhotoParams } from '../../params';
import type { FaceDetectHandle } from '../FaceDetectView.types';
import { FaceWatch } from '../services/faceWatch';
import { filterLevel } from '../services/stamp';
import { usePunchAnswer } from '../services/usePunchAnswer';
import { BarButton, BarHint, BarSpace, CameraBar, Shutter } from './CameraBar';
import { CameraNotice, type NoticeAction } from './CameraNotice';
import { LiveCamera } from './LiveCamera';
import { PunchStamp } from './PunchStamp';
import '../../texts';

type NoFaceWay = 'cancel' | 'again' | 'byHand';

interface Props {
  navigation: Navigation;
  params: PunchCameraParams;
  /** The line of the action log. */
  log: string;
  /** Takes the photo by itself once it sees a face. */
  isAutomatic: boolean;
  /** See `FaceWatch`. With it, a face that was there once is enough. */
  quickMs?: number;
  isFront?: boolean;
  canSwitch?: boolean;
  /** Where it finds no face; what leads on comes last. */
  noFaceWays: [NoFaceWay, NoFaceWay];
  /** Lies over the picture. */
  children?: ReactNode;
  /** Opens the screen that makes the punch's photo of it. */
  onPhoto: (params: PunchPhotoParams, isManual: boolean) => void;
}

/** Takes the photo of a punch: by itself, or when the person presses. */
export function PunchCamera({ navigation, params, isAutomatic, quickMs, noFaceWays, ...props }: Props) {
  // Only byHand changes this, and nothing sets it back: once manual, the screen stays so until it
  // is mounted anew.
  const [isManual, setManual] = useState(!isAutomatic);
  const [hasTrouble, setTrouble] = useState(false);
  const [isFaceless, setFaceless] = useState(false);
  // Its value means nothing, only its change: it restarts the watch when isWatching stays true, as
  // after an automatic photo that failed.
  const [round, setRound] = useState(0);
  // Read once at mount, so the level can't change under a running camera.
  const [beautyLevel] = useState(filterLevel);
  const camera = useRef<FaceDetectHandle>(null);
  const { leave, photoParams } = usePunchAnswer(params, navigation);
  const again = () => {
    setFaceless(false);
    setRound((last) => last + 1);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: told once
  useEffect(() => localActionLog(props.log), []);

  const take = async () => {
    const imageData = await camera.current?.takeFaceDetectCamera().catch(() => undefined);
    // The person may have left while the camera was working; then neither the photo nor a message
    // may follow.
    if (!navigation.isFocused()) return;
    if (imageData) {
      props.onPhoto(photoParams(imageData), isManual);
      return;
    }
    // A rejected capture and a camera that isn't mounted both end as undefined. Without a picture
    // an automatic screen begins a new round, while a manual one waits for the next press.
    if (imageData === undefined) showMessage('error', t('mobile.module.clock.camera.failed'));
    if (!isManual) again();
  };

  // The watch is made once and would keep the take of the first render, with its old params and
  // isManual. Through the ref it calls the latest.
  const latestTake = useRef(take);
  latestTake.current = take;
  const [watch] = useState(
    () =>
      new FaceWatch(
        () => void latestTake.current(),
        () => setFaceless(true),
        quickMs,
      ),
  );
  // The hook stands first so that no short circuit can skip it, which would break the order of
  // hooks.
  const isWatching = useIsInFront() && !isManual && !isFaceless && !hasTrouble;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each round begins anew
  useEffect(() => {
    if (!isWatching) return;
    watch.start();
    return () => watch.stop();
  }, [isWatching, round, watch]);
  // With quickMs a count of 0 is held back, so the watch never hears that a face has gone; without
  // it zeros are passed on too.
  const see = (count: number) => {
    if (count > 0 || quickMs === undefined) watch.see(count);
  };

  const ways: Record<NoFaceWay, NoticeAction> = {
    cancel: { title: t('mobile.module.common.cancel'), onPress: leave },
    again: { title: t('mobile.module.clock.facedetect.tryagain'), onPress: again },
    byHand: {
      title: t('mobile.module.clock.facedetect.photo'),
      // Clearing isFaceless brings back the bar, now with its shutter. The new round starts no
      // watch, since isManual is already true by then.
      onPress: () => {
        setManual(true);
        again();
      },
    },
  };
  return (
    <View style={styles.page}>
      <LiveCamera
        beautyLevel={beautyLevel}
        isFront={props.isFront}
        onCancel={leave}
        onFaceCallback={isManual ? undefined : ({ detectFaceCount }) => see(detectFaceCount)}
        onTrouble={(trouble) => setTrouble(trouble !== undefined)}
        ref={camera}
      >
        {props.children}
        <PunchStamp {...params} />
        {isFaceless ? (
          <CameraNotice actions={[ways[noFaceWays[0]], ways[noFaceWays[1]]]} notice="noFace" />
        ) : (
          <CameraBar>
            <BarButton onPress={leave} title={t('mobile.module.common.cancel')} />
            {isManual ? (
              <>
                <Shutter label={t('mobile.module.clock.facedetect.photo')} onPress={take} />
                {props.canSwitch ? (
                  <BarButton
                    onPress={() => camera.current?.switchCameraFrontOrBack()}
                    title={t('mobile.module.camerachange.switchover')}
                  />
                ) : (
                  <BarSpace />
                )}
              </>
            ) : (
              <BarHint text={t('mobile.module.clock.facedetect.tips')} />
            )}
          </CameraBar>
        )}
      </LiveCamera>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#000' } });
