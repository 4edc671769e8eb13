/*
 * Decides what stands before the payslips: the unlock screen when a gesture is stored, otherwise
 * an introduction whose button leads to drawing one. One component serves both routes, and the
 * button opens it again as `GesturePwd`, where `SetGesture` takes the introduction's place. The
 * illustration is registered when the module loads, before the introduction asks for it by name.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { ScreenProps } from '@/core/routes';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { Screen } from '@/ui/layout/Screen';
import { addPictures, Picture } from '@/ui/media/picture';
import { Circle, Path } from '@/ui/media/svg';
import { textSize, vars } from '@/ui/theme';
import { OwnAvatar, SetGesture, UnlockGesture } from './GesturePwd';
import { fetchGesturePwd } from './gesture';
import { centreOf, POINTS } from './points';
import '../texts';

const green = vars.$G_color_mainColorLight;

addPictures({
  gesture: (
    <>
      {POINTS.map((point) => {
        const { x, y } = centreOf(point, 120);
        // The lit points are those on the path below, which runs from (20, 20) to (60, 20), down
        // to (60, 100) and across to (100, 100). Change the two together.
        const fill = [0, 1, 4, 7, 8].includes(point) ? green : vars.$hairline_color;
        return <Circle cx={x} cy={y} fill={fill} key={point} r="7" />;
      })}
      <Path d="M20 20h40v80h40" stroke={green} strokeLinejoin="round" strokeWidth="2.500" />
    </>
  ),
});

/** The door to the payslip. Under either route name, a new gesture is only drawn where the back end has none. */
export default function MySalary({ navigation, route }: ScreenProps<'MySalary' | 'GesturePwd'>) {
  const gesture = useLatest({}, { load: (_, { tag }) => fetchGesturePwd(tag) });
  if (gesture.data) return <UnlockGesture navigation={navigation} stored={gesture.data} />;
  // Data that is still undefined, while loading or after a failure, must not count as having no
  // gesture, or a person who has one would be asked to draw another.
  const hasNone = gesture.data === '';
  if (hasNone && route.name === 'GesturePwd') return <SetGesture navigation={navigation} />;
  return (
    <Screen
      ground="white"
      onBack={navigation.goBack}
      state={gesture}
      title={t(hasNone ? 'mobile.module.salary.draw' : 'mobile.module.home.functions.s010110')}
    >
      <View style={styles.start}>
        <OwnAvatar />
        <Picture name="gesture" size={180} />
        <AppText style={styles.text}>{t('mobile.module.salary.startgesturepwddesc')}</AppText>
        <Button
          onPress={() => navigation.navigate('GesturePwd')}
          style={styles.button}
          title={t('mobile.module.salary.draw')}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  start: { alignItems: 'center', gap: 28, paddingHorizontal: 24, paddingTop: 36 },
  text: { fontSize: textSize.large, lineHeight: 24, textAlign: 'center', color: vars.$quiet_text_color },
  button: { alignSelf: 'stretch' },
});
