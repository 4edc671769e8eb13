import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AppConfig } from '@/core/config';
import { hideSplash } from '@/host/splash';
import { startImage } from '@/host/startImage';
import { AppImage } from '@/ui/media/image';

/** The company's own picture or logo, which takes over from the app's while it starts; else what is inside. */
export function StartImage({ children }: { children?: ReactNode }) {
  const [full] = useState(() => startImage(AppConfig.splashimg_path_full));
  const [logo] = useState(() => startImage(AppConfig.splashimg_path_logo));
  const uri = full || logo;
  if (!uri) return children;
  return (
    <AppImage
      onLoad={() => hideSplash()}
      resizeMode={full ? 'cover' : 'contain'}
      source={{ uri }}
      style={full ? StyleSheet.absoluteFill : styles.logo}
    />
  );
}

const styles = StyleSheet.create({
  logo: { position: 'absolute', top: 0, bottom: 0, left: '50%', width: 160, marginLeft: -80 },
});
