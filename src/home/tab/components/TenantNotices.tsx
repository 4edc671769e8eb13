/*
 * Shows a company's notice, whose contents are HTML, in one of two boxes. The blocking one fills
 * the screen and offers to leave the app or, with the permission for it, to open the punch screen;
 * the other is a card with a single button that calls `onConfirm`. Neither passes `onDismiss` to
 * `PromptBox`, so the buttons are the ways on that they provide.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { checkPermissionOfModule } from '@/core/session/permissions';
import { exitApp } from '@/host/app';
import { Button } from '@/ui/controls/Button';
import { useInsets, useScreenSize } from '@/ui/layout/insets';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { panelStyle, vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import type { TenantNotice } from '../services/prompts';
import '../texts';

/**
 * The permission that decides whether the blocking notice offers its way to `ClockNew`.
 */
const PUNCH = 'S010010';

/**
 * The style takes `flex` away from the page, so the height given by the box counts. A notice
 * without contents gives an empty page rather than an error.
 */
function Contents({ notice, height }: { notice: TenantNotice; height: number }) {
  return (
    <WebPage
      source={{ html: notice.contents ?? '' }}
      style={[styles.contents, { height }]}
      title={t('mobile.module.notification.bulletin')}
    />
  );
}

/** The service is closed for now, save for the punch: nobody may lose his hours. */
export function BlockingNoticeModal({ notice }: { notice: TenantNotice }) {
  const { width, height } = useScreenSize();
  // The insets are added to shares of the screen: at a height of 840 with insets of 40 and 20, the
  // padding is 40 + 70 = 110 above and 20 + 20 = 40 below, and the contents get 420.
  const { top, bottom } = useInsets();
  return (
    <PromptBox label={t('mobile.module.notification.bulletin')}>
      <View
        style={[styles.page, { width, height, paddingTop: top + height / 12, paddingBottom: bottom + 20 }]}
      >
        <Picture name="popup" size={width / 3} />
        <Contents height={height / 2} notice={notice} />
        <View style={styles.buttons}>
          {checkPermissionOfModule(PUNCH) && (
            <Button
              onPress={() => NavigationService.goToRouterName('ClockNew', { shouldBackHome: false })}
              style={styles.mainButton}
              title={t('mobile.module.clock.facedetect.entry')}
            />
          )}
          <Button onPress={exitApp} title={t('mobile.module.notice.exit')} variant="text" />
        </View>
      </View>
    </PromptBox>
  );
}

/** Shown until it was confirmed once on this phone. */
export function OneTimeNoticeModal({ notice, onConfirm }: { notice: TenantNotice; onConfirm: () => void }) {
  // The contents get half of the height less 180, but at least 140: a height of 800 gives 220,
  // while 600 would give 120 and is raised to 140.
  const { height } = useScreenSize();
  return (
    <PromptBox label={t('mobile.module.notification.bulletin')}>
      <View style={styles.card}>
        <Picture name="popup" size={88} />
        <Contents height={Math.max(140, height / 2 - 180)} notice={notice} />
        <Button onPress={onConfirm} style={styles.mainButton} title={t('mobile.module.clock.getit')} />
      </View>
    </PromptBox>
  );
}

/**
 * The automatic top margin of `buttons` takes up the free height and so pushes them to the bottom
 * of the page.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', backgroundColor: vars.$G_color_white },
  contents: { flex: undefined, alignSelf: 'stretch', marginHorizontal: 20, marginVertical: 16 },
  buttons: { alignSelf: 'stretch', marginTop: 'auto', gap: 8 },
  card: { ...panelStyle, paddingVertical: 22, alignItems: 'center' },
  mainButton: { alignSelf: 'stretch', marginHorizontal: 18 },
});
