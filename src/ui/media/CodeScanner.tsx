import { CameraView } from 'expo-camera';
import type { ComponentType } from 'react';
import type { CodeScannerProps } from './CodeScanner.types';

const settings = { barcodeTypes: ['qr' as const] };

export const CodeScanner = (({ isOn, onCode, style }) => (
  <CameraView
    barcodeScannerSettings={settings}
    facing="back"
    onBarcodeScanned={isOn ? ({ data }) => onCode(data) : undefined}
    style={style}
  />
)) satisfies ComponentType<CodeScannerProps>;
