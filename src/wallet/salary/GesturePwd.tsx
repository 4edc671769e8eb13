/*
 * Provides the two screens of the gesture password: one sets it by having it drawn twice, the
 * other compares a drawing with the stored one. Both give `Panel` a prompt and a handler; `Panel`
 * holds the pad, turns away short drawings and takes the colour off a refusal when the next stroke
 * starts. Success in either replaces the screen with `Salary` and passes on the grant received.
 * Unlocking can also lead to a reset by phone code.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { knownRecord } from '@/login';
import { announceLive } from '@/ui/controls/announce';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useSubmit } from '@/ui/forms/useSubmit';
import { Screen } from '@/ui/layout/Screen';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { confirm } from '@/ui/overlays/confirm';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { phoneOnRecord } from '../pass/passAccount';
import { GesturePad, GesturePwdPreview } from './GesturePad';
import { MIN_POINTS, saveGesturePwd, tryGesture } from './gesture';
import '../texts';

interface Prompt {
  text: string;
  /**
   * Colours both the prompt and the finished drawing on the pad.
   */
  isWrong?: boolean;
}

const said = (key: string): Prompt => ({ text: t(key) });
const warned = (key: string): Prompt => ({ text: t(key), isWrong: true });

/**
 * Without a login response the fields are simply undefined, as the empty object keeps the
 * destructuring from failing.
 */
export function OwnAvatar() {
  const { HeadImgUrl, EmpID, EmpName, EnglishName } = session.loginResponseData?.userInfo ?? {};
  return (
    <EmployeeAvatar
      actor={HeadImgUrl}
      actorCacheFalse
      style={styles.avatar}
      textStyle={styles.letter}
      {...{ EmpID, EmpName, EnglishName }}
    />
  );
}

interface PanelProps {
  navigation: Navigation;
  title: string;
  head: ReactNode;
  prompt: Prompt;
  setPrompt(prompt: Prompt): void;
  /**
   * Gets drawings of at least `MIN_POINTS` points. Shorter ones are refused in `Panel`, so they
   * reach neither `saveGesturePwd` nor `tryGesture`.
   */
  onDrawn(drawing: string): unknown;
  link?: { title: string; onPress: () => unknown };
}

function Panel({ navigation, title, head, prompt, setPrompt, onDrawn, link }: PanelProps) {
  // A stroke from the edge is part of a drawing.
  useEffect(() => navigation.setOptions({ gestureEnabled: false }), [navigation]);

  const { text, isWrong } = prompt;
  const last = useRef(text);
  // The next stroke only takes the colour off a refusal, but the same refusal may come again.
  useEffect(() => {
    // With the same refusal twice, `isWrong` goes from true to undefined and back to true while
    // the text stays equal. The middle step is silent, and the last one is announced because of
    // `isWrong`. The prompt present at mounting is not announced, since `last` starts out with its
    // text.
    if (isWrong || text !== last.current) announceLive(text);
    last.current = text;
  }, [text, isWrong]);
  return (
    <Screen contentStyle={styles.page} ground="white" onBack={navigation.goBack} scroll={false} title={title}>
      {head}
      <AppText accessibilityLiveRegion="polite" style={[styles.prompt, isWrong && styles.wrong]}>
        {text}
      </AppText>
      <GesturePad
        isWrong={Boolean(isWrong)}
        onEnd={(drawing) =>
          drawing.length < MIN_POINTS ? setPrompt(warned('mobile.module.salary.numbers')) : onDrawn(drawing)
        }
        onStart={() => setPrompt({ text })}
      />
      {link && <Button {...link} variant="text" />}
    </Screen>
  );
}

export function SetGesture({ navigation }: { navigation: Navigation }) {
  const start = said('mobile.module.salary.setnewgesturepwd');
  const [prompt, setPrompt] = useState(start);
  // Empty until a first drawing has been taken, and afterwards the one that the second must equal.
  const [first, setFirst] = useState('');
  const { run } = useSubmit();

  const take = (drawing: string) => {
    // A mismatch keeps the first drawing. With '01258' held, '01254' is refused and a following
    // '01258' is saved; only `repaint` lets go of it.
    if (first && drawing !== first) return setPrompt(warned('mobile.module.salary.mismatchgesturepwd'));
    setPrompt(said('mobile.module.salary.drawgesturepwdagain'));
    if (!first) return setFirst(drawing);
    // Reached when both drawings agree. `first` is not cleared, so if saving fails, drawing it
    // once more tries again.
    return run(async () => {
      const grant = await saveGesturePwd(drawing);
      showMessage('success', t('mobile.module.salary.matchgesturepwd'));
      // Replaced and not pushed, so that going back does not lead to the drawing screen. `Salary`
      // shows payslips only with a grant.
      navigation.replace('Salary', { grant });
    });
  };
  // The start prompt has to come back together with the empty drawing, or the text would still ask
  // for a repetition.
  const repaint = () => {
    setFirst('');
    setPrompt(start);
  };
  return (
    <Panel
      head={<GesturePwdPreview drawing={first} isWrong={Boolean(prompt.isWrong)} />}
      link={first ? { title: t('mobile.module.salary.repaint'), onPress: repaint } : undefined}
      onDrawn={take}
      title={t('mobile.module.salary.draw')}
      {...{ navigation, prompt, setPrompt }}
    />
  );
}

export function UnlockGesture({ navigation, stored }: { navigation: Navigation; stored: string }) {
  const [prompt, setPrompt] = useState(said('mobile.module.salary.usepwdtounlock'));

  const offerReset = async (question: { title?: string; message: string }) => {
    if (!(await confirm({ ...question, confirmText: t('mobile.module.login.go') }))) return;
    // The contact record is awaited before the phone number is read from it. Without a number no
    // code can be sent, so the person gets a warning and stays here.
    await withLoading(() => knownRecord('contact'));
    if (phoneOnRecord().phone) navigation.replace('GetVerifyCode');
    else showMessage('warning', t('mobile.module.salary.gesturepwdcontactadmin'));
  };
  const take = async (drawing: string) => {
    const tried = await tryGesture(stored, drawing);
    if (tried.is === 'right') {
      setPrompt(said('mobile.module.salary.rightgesturepwd'));
      navigation.replace('Salary', { grant: tried.grant });
    } else if (tried.is === 'wrong') {
      // Tells how many attempts remain, as counted by `tryGesture`.
      const text = `${t('mobile.module.salary.wrongalertpart1')}${tried.left}${t('mobile.module.common.times')}`;
      setPrompt({ text, isWrong: true });
    } else {
      // The outcome left over is that no attempts remain. The prompt is set before the question,
      // so it still stands there if the person declines the reset.
      setPrompt(warned('mobile.module.salary.maxtimesalert'));
      await offerReset({
        title: t('mobile.module.salary.gesturepwdloseeffect'),
        message: t('mobile.module.salary.gesturepwdloseverifycode'),
      });
    }
  };
  return (
    <Panel
      head={<OwnAvatar />}
      link={{
        title: t('mobile.module.salary.forget'),
        // Needs its own `catch`; the offer made inside `take` is covered by the one on `onDrawn`.
        onPress: () =>
          offerReset({ message: t('mobile.module.salary.gesturepwdloseeffectcode') }).catch(showError),
      }}
      onDrawn={(drawing) => take(drawing).catch(showError)}
      title={t('mobile.module.home.functions.s010110')}
      {...{ navigation, prompt, setPrompt }}
    />
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: 36 },
  avatar: { width: 62, height: 62, borderRadius: 31 },
  letter: { fontSize: 30 },
  // Two lines high, so that the pad stays under the finger when the prompt changes.
  prompt: {
    minHeight: 44,
    marginTop: 20,
    marginBottom: 8,
    marginHorizontal: 24,
    fontSize: textSize.large,
    lineHeight: 22,
    textAlign: 'center',
    color: vars.$quiet_text_color,
  },
  wrong: { color: vars.$danger_text_color },
});
