/*
 * Draws the one prompt that lies over the tabs, choosing a dialog by the `kind` of the prompt it
 * is given. Each case takes what it needs from the prompt and wires the dialog's buttons to
 * navigation, to a page outside the app or to the record of what was read. The component holds no
 * state: `onDone` tells the owner that the prompt is finished, and the owner decides what follows.
 */
import { Linking, StyleSheet, View } from 'react-native';
import { AppConfig, settings } from '@/core/config';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { session } from '@/core/session';
import { BindPhonePrompt } from '@/login/BindPhonePrompt';
import { refreshUnreadTotal } from '@/messages';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { panelStyle, textSize } from '@/ui/theme';
import { NewVersionModal, WhatsNewModal } from '@/update/releases';
import { keepAnnouncementRead, keepNoticeRead, type Prompt } from '../services/prompts';
import { AnnouncementModal } from './AnnouncementModal';
import { BlockingNoticeModal, OneTimeNoticeModal } from './TenantNotices';
import '../texts';

function addPhone(): void {
  // A missing login, user record or name gives an empty string, so the screen is opened in any
  // case and gets a `staffId` that is never undefined.
  const staffId = session.loginResponseData?.userInfo?.LoginName ?? '';
  NavigationService.goToRouterName('FirstChange', { isComing: 'tabBind', staffId });
}

interface HintProps {
  /**
   * Without it no header is drawn, and `text` also serves as the label of the box.
   */
  title?: string;
  text: string;
  /** Leads on; the other button only closes. */
  confirm: string;
  /**
   * Runs for the confirming button alone, after `onDone`.
   */
  onConfirm: () => void;
  cancel: string;
  /**
   * Called for either button and when the box itself is dismissed, so the owner hears of the end
   * whichever way was taken.
   */
  onDone: () => void;
}

/** A hint that may be followed or not. */
function SystemHintModal({ title, text, confirm, onConfirm, cancel, onDone }: HintProps) {
  // Closes first and leads on second: the prompt has been reported as done before another screen
  // or the browser opens over it.
  const follow = () => {
    onDone();
    onConfirm();
  };
  return (
    <PromptBox label={title ?? text} onDismiss={onDone}>
      <View style={styles.card}>
        {title && (
          <AppText accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
        )}
        <AppText style={styles.text}>{text}</AppText>
        <Button onPress={follow} style={styles.button} title={confirm} />
        <Button onPress={onDone} style={styles.second} title={cancel} variant="text" />
      </View>
    </PromptBox>
  );
}

/**
 * Hands the page to the system. The promise rejects when the address can't be opened, and the
 * empty catch keeps that from becoming an unhandled rejection; the hint is closed by then all the
 * same.
 */
function openHelpServer(): void {
  const address = `${settings.helpHost}/SuccessFactors/index.html?language=${AppConfig.appLanguage}`;
  Linking.openURL(address).catch(() => {});
}

/** What the person is told or asked over the tabs. */
export default function Prompts({ prompt, onDone }: { prompt: Prompt; onDone: () => void }) {
  switch (prompt.kind) {
    // The one kind that gets no `onDone`: its dialog can't report itself finished, so it stays
    // until the owner takes it from the list.
    case 'blockingNotice':
      return <BlockingNoticeModal notice={prompt.notice} />;
    case 'oneTimeNotice':
      return (
        <OneTimeNoticeModal
          notice={prompt.notice}
          onConfirm={() => {
            // Kept as read before the prompt is given up, so that the record is already under way
            // when the owner goes on to the next one.
            keepNoticeRead(prompt.notice);
            onDone();
          }}
        />
      );
    case 'announcements':
      return (
        <AnnouncementModal
          list={prompt.list}
          onDone={() => {
            // The prompt goes first and the count is not waited for. Asking on closing means one
            // refresh, however many announcements were read.
            onDone();
            void refreshUnreadTotal();
          }}
          onRead={keepAnnouncementRead}
        />
      );
    case 'bindPhone':
      return (
        <BindPhonePrompt
          confirm={t('mobile.module.tab.homepage.gobind')}
          onConfirm={addPhone}
          onDone={onDone}
          text={t('mobile.module.tab.homepage.tip')}
        />
      );
    case 'systemHint':
      return (
        <SystemHintModal
          cancel={t('mobile.module.clock.getit')}
          confirm={t('mobile.module.home.help.systemupdate_checkhelp')}
          onConfirm={() =>
            NavigationService.goToRouterName('HelpSystemUpdate', { language: AppConfig.appLanguage })
          }
          onDone={onDone}
          text={prompt.text}
          title={t('mobile.module.home.help.systemupdate_hint')}
        />
      );
    case 'whatsNew':
      return <WhatsNewModal onDone={onDone} />;
    case 'newVersion':
      return <NewVersionModal onDone={onDone} release={prompt.release} />;
    case 'outsideApp':
      return (
        <SystemHintModal
          cancel={t('mobile.module.common.no')}
          confirm={t('mobile.module.common.yes')}
          onConfirm={openHelpServer}
          onDone={onDone}
          text={t('mobile.module.home.work.sap.alert')}
        />
      );
  }
}

const styles = StyleSheet.create({
  card: { ...panelStyle, paddingTop: 26, paddingBottom: 16, alignItems: 'center' },
  title: {
    marginHorizontal: 22,
    fontSize: textSize.heading,
    lineHeight: 25,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  text: {
    marginHorizontal: 22,
    marginVertical: 14,
    fontSize: textSize.large,
    lineHeight: 24,
    textAlign: 'center',
  },
  button: { marginTop: 6, alignSelf: 'stretch', marginHorizontal: 18 },
  second: { minWidth: 120, marginTop: 6 },
});
