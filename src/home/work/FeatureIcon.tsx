import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { featureIcons } from './icons';

interface Props {
  /** The feature's module code. */
  code: string;
  /** A picture of the tenant's own. While it can't be had, the app's icon stands in. */
  picture?: string;
  size?: number;
}

/** A feature's icon on its softly tinted ground. */
export function FeatureIcon({ code, picture, size = 48 }: Props) {
  const [failed, setFailed] = useState<string>();
  const box = { width: size, height: size, borderRadius: size * 0.3 };
  if (picture && picture !== failed) {
    return <AppImage onError={() => setFailed(picture)} source={{ uri: picture }} style={box} />;
  }
  const name = code in featureIcons ? code : 'feature';
  // Two more digits are the opacity.
  const backgroundColor = `${featureIcons[name]!.color}1C`;
  return (
    <View style={[styles.ground, box, { backgroundColor }]}>
      <Icon name={name} size={size * 0.54} strokeWidth={1.9} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { alignItems: 'center', justifyContent: 'center' } });
