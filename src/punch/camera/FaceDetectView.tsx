import { type ComponentType, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Camera, CommonResolutions, useCameraPermission, usePhotoOutput } from 'react-native-vision-camera';
import { createFaceDetectorOutput } from 'react-native-vision-camera-face-detector';
import { localActionLog } from '@/core/log';
import { bytesToBase64 } from '@/core/util/bytes';
import type { CameraTrouble } from '@/host/camera.types';
import { beautyFilter } from './beauty';
import type { FaceDetectViewProps } from './FaceDetectView.types';
import { useIsInFront } from './useIsInFront';

/** Enough for a face, and small enough to be handed from screen to screen. */
const photos = {
  targetResolution: CommonResolutions.HD_4_3,
  containerFormat: 'jpeg',
  quality: 0.8,
} as const;

/** Every frame is looked at; the screens need to hear less. */
const REPORT_MS = 250;

function useFaces(onFaceCallback: FaceDetectViewProps['onFaceCallback']) {
  const report = useRef(onFaceCallback);
  report.current = onFaceCallback;
  const isWanted = onFaceCallback !== undefined;
  return useMemo(() => {
    if (!isWanted) return [];
    let last = 0;
    const output = createFaceDetectorOutput({
      performanceMode: 'fast',
      onFacesDetected({ length }) {
        if (Date.now() - last < REPORT_MS) return;
        last = Date.now();
        report.current?.({ detectFaceCount: length });
      },
      onError: ({ message }) => localActionLog(`人脸检测失败:${message}`),
    });
    return [output];
  }, [isWanted]);
}

export const FaceDetectView = (({ ref, beautyLevel, isFront = true, onFaceCallback, onTrouble, style }) => {
  const [front, setFront] = useState(isFront);
  const { hasPermission } = useCameraPermission();
  const isActive = useIsInFront();
  const hasStarted = useRef(false);
  const photo = usePhotoOutput(photos);
  const faces = useFaces(onFaceCallback);
  const outputs = useMemo(() => [photo, ...faces], [photo, faces]);

  const tell = useRef(onTrouble);
  tell.current = onTrouble;
  useEffect(() => {
    if (!hasPermission) tell.current?.('refused');
  }, [hasPermission]);
  const report = (trouble: CameraTrouble, reason: string) => {
    localActionLog(`相机异常:${reason}`);
    onTrouble?.(trouble);
  };

  useImperativeHandle(ref, () => ({
    async takeFaceDetectCamera() {
      const taken = await photo.capturePhoto({}, {});
      try {
        // Turned upright: a file would only note how the phone was held.
        const image = await taken.toImageAsync();
        const { buffer } = await image.toEncodedImageDataAsync('jpg', 80);
        image.dispose();
        return bytesToBase64(new Uint8Array(buffer));
      } finally {
        taken.dispose();
      }
    },
    switchCameraFrontOrBack: () => setFront((now) => !now),
  }));

  return (
    <View style={[style, beautyFilter(beautyLevel)]}>
      {hasPermission && (
        <Camera
          device={front ? 'front' : 'back'}
          isActive={isActive}
          onError={({ message }) => report(hasStarted.current ? 'interrupted' : 'missing', message)}
          onInterruptionEnded={() => onTrouble?.(undefined)}
          onInterruptionStarted={(reason) => report('interrupted', reason)}
          onStarted={() => {
            hasStarted.current = true;
            onTrouble?.(undefined);
          }}
          outputs={outputs}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}) satisfies ComponentType<FaceDetectViewProps>;
