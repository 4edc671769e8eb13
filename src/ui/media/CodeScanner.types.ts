import type { StyleProp, ViewStyle } from 'react-native';

/** The camera's picture, in which printed and shown codes are read. */
export interface CodeScannerProps {
  /** While it is off the picture stays, but no code is reported. */
  isOn: boolean;
  /** Called again and again for as long as a code is in sight. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}
