/*
 * Covers a camera with a dimmed layer and a panel that tells what holds it up and offers two
 * buttons. The kind of notice picks the texts and the icon, while titles and handlers of the
 * buttons come from the caller. It holds no state and doesn't close itself: it stays until the
 * caller stops rendering it, as LiveCamera does once its trouble is cleared.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { CameraTrouble } from '@/host/camera/types';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../icons';
import '../../texts';

/**
 * The troubles come from the camera; noFace is for one that runs, and PunchCamera passes it while
 * its isFaceless is set.
 */
export type Notice = CameraTrouble | 'noFace';

/**
 * These are keys, which t turns into text at each render. The Record type makes a new kind of
 * trouble a type error until it has its texts here.
 */
const texts: Record<Notice, { title: string; message: string }> = {
  noFace: { title: 'mobile.module.clock.camera.noface', message: 'mobile.module.clock.facedetect.error' },
  refused: { title: 'mobile.module.clock.opencamera', message: 'mobile.module.clock.opencamerasubtitle' },
  missing: { title: 'mobile.module.clock.camera.missing', message: 'mobile.module.clock.camera.missinghint' },
  interrupted: { title: 'mobile.module.clock.camera.busy', message: 'mobile.module.clock.camera.busyhint' },
};

/**
 * The title is shown as it is, so the caller has to translate it first.
 */
export interface NoticeAction {
  title: string;
  onPress: () => void;
}

interface Props {
  notice: Notice;
  /** What leads on comes last. */
  actions: [other: NoticeAction, main: NoticeAction];
}

/** Lies over a camera that gets no further, with a way on. */
export function CameraNotice({ notice, actions: [other, main] }: Props) {
  const { title, message } = texts[notice];
  return (
    <View style={[StyleSheet.absoluteFill, styles.over]}>
      <View role="alert" style={styles.panel}>
        <Icon name={notice === 'noFace' ? 'camera_noface' : 'camera_trouble'} size={44} strokeWidth={1.5} />
        <AppText accessibilityRole="header" style={styles.title}>
          {t(title)}
        </AppText>
        <AppText style={styles.message}>{t(message)}</AppText>
        <View style={styles.buttons}>
          <Touchable onPress={other.onPress} style={styles.button}>
            <AppText style={styles.cancel}>{other.title}</AppText>
          </Touchable>
          <Touchable onPress={main.onPress} style={[styles.button, styles.main]}>
            <AppText style={styles.action}>{main.title}</AppText>
          </Touchable>
        </View>
      </View>
    </View>
  );
}

/**
 * The panel takes the width left by the padding, up to 340: a screen of 360 gives 360 - 48 = 312,
 * one of 400 gives 340. Both buttons have flex 1 and so stay equally wide whatever their titles.
 */
const styles = StyleSheet.create({
  over: {
    zIndex: 2,
    padding: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  panel: {
    width: '100%',
    maxWidth: 340,
    padding: 20,
    paddingTop: 26,
    borderRadius: 16,
    alignItems: 'center',
    backgroundColor: vars.$G_color_white,
  },
  title: {
    marginTop: 14,
    fontSize: 19,
    fontWeight: 'bold',
    color: vars.$main_text_color,
    textAlign: 'center',
  },
  message: { marginTop: 8, fontSize: textSize.body, lineHeight: 22, color: '#666a73', textAlign: 'center' },
  buttons: { marginTop: 22, alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  button: {
    flex: 1,
    minHeight: 46,
    paddingHorizontal: 8,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#f1f3f5',
  },
  main: { backgroundColor: vars.$G_color_mainColorLight },
  cancel: { fontSize: textSize.large, color: '#3a3f49', textAlign: 'center' },
  action: { fontSize: textSize.large, fontWeight: 'bold', color: '#fff', textAlign: 'center' },
});
