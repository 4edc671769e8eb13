/*
 * Draws the phone's live camera, reports the faces in it and takes photos on request. One camera
 * feeds a photo output and, if somebody listens, a face detector whose frames are thinned out
 * before they reach the callback. Parents steer it through the ref, while permission, errors and
 * interruptions come back as one kind of trouble, cleared with undefined. Callbacks are kept in
 * refs where a new function must not restart anything.
 */
import { type ComponentType, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Camera, CommonResolutions, useCameraPermission, usePhotoOutput } from 'react-native-vision-camera';
import { createFaceDetectorOutput } from 'react-native-vision-camera-face-detector';
import { bytesToBase64 } from '@/core/crypto/bytes';
import { localActionLog } from '@/core/log';
import type { CameraTrouble } from '@/host/camera/types';
import { useIsInFront } from '@/ui/layout/useIsInFront';
import { beautyFilter } from './beauty';
import type { FaceDetectViewProps } from './FaceDetectView.types';
import { measureFace } from './measureFace';

/** Enough for a face, and small enough to be handed from screen to screen. */
const photos = {
  targetResolution: CommonResolutions.HD_4_3,
  containerFormat: 'jpeg',
  quality: 0.8,
} as const;

/** Every frame is looked at; the screens need to hear less. */
const REPORT_MS = 250;
/**
 * Measuring allows about 16 reports a second, so that short movements aren't missed between two of
 * them.
 */
const MEASURE_MS = 60;

/**
 * Gives a list of one detector output, or an empty one without a callback, so that no detector is
 * made when nobody listens.
 */
function useFaces(onFaceCallback: FaceDetectViewProps['onFaceCallback'], isMeasuring: boolean) {
  // The output reads the newest callback from here. Were the callback a dependency below, an
  // inline function would build a new detector with each render.
  const report = useRef(onFaceCallback);
  report.current = onFaceCallback;
  const isWanted = onFaceCallback !== undefined;
  return useMemo(() => {
    if (!isWanted) return [];
    // Zero lets the first frame through at once. A new output begins again from zero.
    let last = 0;
    const output = createFaceDetectorOutput({
      performanceMode: 'fast',
      runContours: isMeasuring,
      // Contours alone come without the head's angles.
      runLandmarks: isMeasuring,
      runClassifications: isMeasuring,
      onFacesDetected(faces) {
        // With 250 ms between reports, of frames at 0, 100, 200 and 300 ms those at 0 and 300 are
        // passed on.
        if (Date.now() - last < (isMeasuring ? MEASURE_MS : REPORT_MS)) return;
        last = Date.now();
        // The count is right in both modes; the face stays undefined when nothing is measured or
        // nobody is in view.
        const [face] = isMeasuring ? faces : [];
        report.current?.({ detectFaceCount: faces.length, face: face && measureFace(face) });
      },
      onError: ({ message }) => localActionLog(`人脸检测失败:${message}`),
    });
    return [output];
  }, [isWanted, isMeasuring]);
}

export const FaceDetectView = (({
  ref,
  beautyLevel,
  isFront = true,
  onFaceCallback,
  isMeasuring = false,
  onTrouble,
  style,
}) => {
  // The prop sets just the first lens. Later changes to it have no effect; the handle's switch
  // does that.
  const [front, setFront] = useState(isFront);
  const { hasPermission } = useCameraPermission();
  const isActive = useIsInFront();
  // Tells a camera that never ran, reported as missing, from one that failed after it had started.
  const hasStarted = useRef(false);
  const photo = usePhotoOutput(photos);
  const faces = useFaces(onFaceCallback, isMeasuring);
  // The array stays the same until an output changes, so an ordinary render doesn't hand the
  // camera new outputs.
  const outputs = useMemo(() => [photo, ...faces], [photo, faces]);

  const tell = useRef(onTrouble);
  tell.current = onTrouble;
  // Runs when the permission changes, not when the parent passes a new function. Once permission
  // is granted the camera is drawn, and its start clears the trouble.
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
        // Runs also when turning or encoding fails; the error still reaches the caller.
        taken.dispose();
      }
    },
    switchCameraFrontOrBack: () => setFront((now) => !now),
  }));

  // A level of 0.4 gives brightness(1.1); 0 or undefined gives no filter. The camera's mode below
  // follows from this, and is named in both cases because it can't be unset once given.
  const filter = beautyFilter(beautyLevel);
  return (
    <View style={[style, filter]}>
      {hasPermission && (
        <Camera
          device={front ? 'front' : 'back'}
          // Otherwise the picture lies behind the page, and Android 8 to 11 hide it with the filter's layer.
          implementationMode={filter ? 'compatible' : 'performance'}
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
