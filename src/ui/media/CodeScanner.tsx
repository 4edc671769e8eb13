import { CameraView } from 'expo-camera';
import { type ComponentType, useRef } from 'react';
import type { CodeScannerProps } from './CodeScanner.types';

const settings = { barcodeTypes: ['qr' as const] };

export const CodeScanner = (({ isOn, onCode, style }) => {
  // Pages begin once the camera is allowed. Drawn before that, it stays black on iPhones, which then ask by themselves.
  const hasBegun = useRef(false);
  hasBegun.current ||= isOn;
  if (!hasBegun.current) return null;
  return (
    <CameraView
      barcodeScannerSettings={settings}
      facing="back"
      onBarcodeScanned={isOn ? ({ data }) => onCode(data) : undefined}
      style={style}
    />
  );
}) satisfies ComponentType<CodeScannerProps>;
