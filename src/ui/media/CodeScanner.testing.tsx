import type { ComponentType } from 'react';
import { TextInput } from 'react-native';
import type { CodeScannerProps } from './CodeScanner.types';

/** Reads what a test types. */
export const CodeScanner = (({ isOn, onCode }) => (
  <TextInput accessibilityLabel="camera" onChangeText={(text) => isOn && onCode(text)} />
)) satisfies ComponentType<CodeScannerProps>;
