import { type ReactNode, useEffect, useRef, useState } from 'react';
import { LiveCamera } from '@/punch/camera/components/LiveCamera';
import type { FaceDetectEvent, FaceDetectHandle } from '@/punch/camera/FaceDetectView.types';
import { useIsInFront } from '@/ui/layout/useIsInFront';
import { LivenessCheck, type LivenessStatus } from '../services/liveness';

/** What measures the face may have to be loaded first. */
const START_MS = 12_000;

interface Props {
  onFaceCallback: (event: {
    livenessStatus: LivenessStatus;
    /** With the last status: JPEG as Base64, or empty when none could be taken. */
    capturedImage?: string;
  }) => void;
  onBackButtonPress: () => void;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** A camera that takes its picture only of somebody who has done what it asked. */
export function LivenessDetectView({ onFaceCallback, onBackButtonPress, children }: Props) {
  const camera = useRef<FaceDetectHandle>(null);
  const [check] = useState(() => new LivenessCheck());
  const isTaking = useRef(false);
  const [isBlind, setBlind] = useState(true);
  const isInFront = useIsInFront();
  const tell = useRef(onFaceCallback);
  tell.current = onFaceCallback;

  useEffect(() => {
    if (isInFront) check.start();
  }, [isInFront, check]);

  useEffect(() => {
    if (!isBlind || !isInFront) return;
    const timer = setTimeout(() => tell.current({ livenessStatus: 'face_initial_failed' }), START_MS);
    return () => clearTimeout(timer);
  }, [isBlind, isInFront]);

  const see = async (event: FaceDetectEvent) => {
    setBlind(false);
    if (isTaking.current) return;
    const livenessStatus = check.see(event);
    if (livenessStatus !== 'face_validated') {
      onFaceCallback({ livenessStatus });
      return;
    }
    isTaking.current = true;
    const capturedImage = await camera.current?.takeFaceDetectCamera().catch(() => '');
    isTaking.current = false;
    check.start();
    tell.current({ livenessStatus, capturedImage: capturedImage ?? '' });
  };
  return (
    <LiveCamera
      isMeasuring
      onCancel={onBackButtonPress}
      onFaceCallback={see}
      onTrouble={() => setBlind(true)}
      ref={camera}
    >
      {children}
    </LiveCamera>
  );
}
