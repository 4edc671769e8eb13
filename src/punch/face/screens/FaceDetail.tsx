/*
 * Shows the picture whose address came with the route, fitted whole between the header and an
 * optional bar, without a request of its own. Where `mayReplaceFace` allows it, the bar's button
 * leads to `CollectFace` and hands on the opener's `callback` unchanged, so the opener decides
 * what follows a new registration.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { ActionBar } from '@/ui/controls/ActionBar';
import { Button } from '@/ui/controls/Button';
import { Header } from '@/ui/layout/Header';
import { AppImage } from '@/ui/media/image';
import { vars } from '@/ui/theme';
import { mayReplaceFace } from '../services/faces';
import '../../texts';

/** The registered face over the whole screen. */
export default function FaceDetail({ navigation, route: { params } }: ScreenProps<'FaceDetail'>) {
  // An empty `faceImageUrl` is turned into undefined, so the image gets no address instead of an
  // empty one.
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.clock.facedetect.createface')} />
      <AppImage
        accessibilityLabel={t('mobile.module.face.facedetail')}
        resizeMode="contain"
        source={{ uri: params.faceImageUrl || undefined }}
        style={styles.face}
      />
      {mayReplaceFace() && (
        <ActionBar>
          <Button
            onPress={() =>
              navigation.navigate('CollectFace', { isFirstCreateFace: 1, callback: params.callback })
            }
            title={t('mobile.module.face.create.again')}
          />
        </ActionBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  face: { flex: 1 },
});
