/*
 * Shows the picture address that came with the route, if any, and asks once after mounting for the
 * current one. The card leads to `FaceDetail` and the button to `CollectFace`; both carry the same
 * `replaced` callback, so a new registration ends this screen whichever way it was reached.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { ABORT } from '@/core/net';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { AppImage } from '@/ui/media/image';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { findFace, mayReplaceFace } from '../services/faces';
import '../../texts';

/** The person's registered face, and the way to another one. */
export default function FaceEntryView({ navigation, route: { params } }: ScreenProps<'FaceEntryView'>) {
  const { bottom } = useInsets();
  // Without an address from the route this starts as '', which keeps the card disabled until
  // `findFace` brings one.
  const [faceImageUrl, setFaceImageUrl] = useState(params?.faceImageUrl ?? '');
  useEffect(() => {
    // Only a non-empty address replaces the one shown. A reply without a picture, like a failed
    // request, leaves the screen as it was.
    findFace().then(
      ({ imageUrl }) => imageUrl && setFaceImageUrl(imageUrl),
      () => {},
    );
    // This has to be the same name that `findFace` gives its request; with another name, leaving
    // would not reach it.
    return () => ABORT('findIsCreateFace');
  }, []);

  // Leaves first and then tells the opener. Both the parameters and the callback may be absent, as
  // when the settings open this screen with an address alone; then it only goes back.
  const replaced = () => {
    navigation.goBack();
    params?.callback?.();
  };
  return (
    <View style={styles.page}>
      <Header onBack={() => navigation.goBack()} title={t('mobile.module.clock.facedetect.createface')} />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}>
        <Touchable
          accessibilityLabel={t('mobile.module.face.facedetail')}
          activeOpacity={1}
          disabled={!faceImageUrl}
          onPress={() => navigation.navigate('FaceDetail', { faceImageUrl, callback: replaced })}
          style={styles.card}
          underlayColor={vars.$G_color_underlayColor}
        >
          <AppText accessibilityRole="header" style={styles.title}>
            {t('mobile.module.face.facedetail')}
          </AppText>
          <AppImage source={{ uri: faceImageUrl || undefined }} style={styles.face} />
          <AppText style={styles.text}>{t('mobile.module.face.create.success.tips')}</AppText>
        </Touchable>
        {mayReplaceFace() && (
          <Button
            onPress={() => navigation.navigate('CollectFace', { isFirstCreateFace: 1, callback: replaced })}
            title={t('mobile.module.face.create.again')}
            variant="text"
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  content: { gap: 12 },
  card: { ...cardStyle, marginTop: 12, padding: 20, alignItems: 'center' },
  title: { fontSize: textSize.heading, lineHeight: 25, fontWeight: 'bold', color: vars.$title_text_color },
  face: { width: 180, height: 240, marginVertical: 18, borderRadius: 16, backgroundColor: vars.$quiet_color },
  text: { fontSize: textSize.body, lineHeight: 22, color: vars.$quiet_text_color, textAlign: 'center' },
});
