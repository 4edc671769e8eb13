/*
 * Shows a picture that arrives as bare base64 in `showImage`, over a dimmed page that is itself
 * the button to go back.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Touchable } from '@/ui/controls/touchable';
import { AppImage } from '@/ui/media/image';
import '../../texts';

/** One photo over the whole screen; a tap closes it. */
export default function ClockShowPictureView({ navigation, route }: ScreenProps<'ClockShowPictureView'>) {
  // With `activeOpacity` 1 the page doesn't fade under the finger; `contain` keeps the whole photo
  // in view, whatever its proportions.
  return (
    <Touchable
      accessibilityLabel={t('mobile.module.common.close')}
      activeOpacity={1}
      onPress={() => navigation.goBack()}
      style={styles.page}
    >
      <AppImage
        resizeMode="contain"
        source={{ uri: `data:image/jpeg;base64,${route.params.showImage}` }}
        style={styles.picture}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  picture: { flex: 1 },
});
