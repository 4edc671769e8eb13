import { TextInput } from 'react-native';
import type { MapFrameProps } from './MapFrame.types';

/** Says what a test types. */
export const MapFrame = ({ title, onMessage }: MapFrameProps) => (
  <TextInput accessibilityLabel={title} onChangeText={onMessage} />
);
