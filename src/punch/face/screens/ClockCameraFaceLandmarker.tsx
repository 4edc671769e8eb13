/*
 * Leads a person through the movements of the liveness check and passes the resulting picture on
 * to the screen that compares the face. LivenessDetectView reports a status for each measurement,
 * which sets the instruction and the colour of the oval. The report that comes with a picture also
 * opens the next screen, with the punch's params added. Both the cancel button and the camera's
 * own way back use the leave function of usePunchAnswer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { localActionLog } from '@/core/log';
import type { ScreenProps } from '@/core/routes';
import { BarButton, CameraBar } from '@/punch/camera/components/CameraBar';
import { PunchStamp } from '@/punch/camera/components/PunchStamp';
import { usePunchAnswer } from '@/punch/camera/services/usePunchAnswer';
import { AppText } from '@/ui/controls/text';
import { showMessage } from '@/ui/overlays/message';
import { FaceFrame } from '../components/FaceFrame';
import { LivenessDetectView } from '../components/LivenessDetectView';
import { instructionFor, type LivenessStatus } from '../services/liveness';
import '../../texts';

/** Takes the picture for a face check of somebody who moves as he is told: a photograph can't. */
export default function ClockCameraFaceLandmarker({
  navigation,
  route: { params },
}: ScreenProps<'ClockCameraFaceLandmarker'>) {
  // The oval is green for statuses that end in _keep or _validated, so while a movement is being
  // held and once all are done.
  const [status, setStatus] = useState<LivenessStatus>('default');
  const { leave, photoParams } = usePunchAnswer(params, navigation);
  useEffect(() => localActionLog('打卡辅助验证-进入动态人脸检测'), []);

  const take = (imageData: string) => {
    // Taking a picture takes time, and this screen stays mounted under the next one. A picture
    // that arrives when it is no longer in front is dropped, or it would open a screen over
    // whatever the person went to.
    if (!navigation.isFocused()) return;
    if (imageData) navigation.navigate('ClockPictureViewVeriFace', photoParams(imageData));
    else showMessage('error', t('mobile.module.clock.camera.failed'));
  };
  return (
    <View style={styles.page}>
      <LivenessDetectView
        onBackButtonPress={leave}
        onFaceCallback={({ livenessStatus, capturedImage }) => {
          setStatus(livenessStatus);
          // Undefined means a mere change of status. An empty string means that the movements were
          // done but no picture could be taken, which must reach take so that the person is told.
          if (capturedImage !== undefined) take(capturedImage);
        }}
      >
        <FaceFrame isGood={/_(keep|validated)$/.test(status)} />
        <PunchStamp {...params} />
        <AppText accessibilityLiveRegion="polite" style={styles.instruction}>
          {instructionFor(status)}
        </AppText>
        <CameraBar>
          <BarButton onPress={leave} title={t('mobile.module.common.cancel')} />
        </CameraBar>
      </LivenessDetectView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  instruction: {
    position: 'absolute',
    top: '72%',
    start: 24,
    end: 24,
    fontSize: 24,
    lineHeight: 32,
    fontWeight: 'bold',
    color: '#fff',
    textAlign: 'center',
  },
});
