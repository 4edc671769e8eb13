/*
 * Shows the company at hand as a button and the others in a sheet, and moves the session to the
 * one picked. The list comes from `useLatest`; a pressed `Row` hands its tenant to
 * `onPressedTenantSwitch`. That closes the sheet, submits punches, signs in with the name and
 * session id in use, drops the open pages, emits `switchTenant` and goes on through the
 * `AfterLogin` gate. The order counts: a failed sign-in returns before any of the later steps.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import { isUseMobilePlatform } from '@/core/modules';
import type { RequestError } from '@/core/net';
import type { Navigation } from '@/core/routes';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { endSession, tenantSwitchLoginHR } from '@/login';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useInsets, useScreenSize } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { ModalBox, type ModalHandle } from '@/ui/overlays/ModalBox';
import { showMessage } from '@/ui/overlays/message';
import { showError } from '@/ui/overlays/showError';
import { withLoading } from '@/ui/overlays/waiting';
import { textSize, vars } from '@/ui/theme';
import { barTint } from '@/ui/theme/contrast';
import { AfterLogin, type AfterLoginHandle } from '@/verify';
import { isSameTenant, loadTenants, maySwitchTenant, type Tenant } from '../services/tenants';
import '../texts';

/**
 * Stands outside the component, so that each render hands `useLatest` the same object.
 */
const source = {
  load: loadTenants,
  keepAs: 'tenants',
  // On the mobile platform a failed load passes without a message. Without data the list counts as
  // empty, and the button isn't drawn.
  onError: (error: unknown) => {
    if (!isUseMobilePlatform()) showError(error);
  },
};

interface RowProps {
  tenant: Tenant;
  isCurrent: boolean;
  onPress: (tenant: Tenant) => unknown;
}

/**
 * The row of the current company is disabled, so a switch to where one already is can't start. Its
 * label says in words what the tint and the tick only show.
 */
function Row({ tenant, isCurrent, onPress }: RowProps) {
  const { name } = tenant;
  return (
    <Touchable
      accessibilityLabel={isCurrent ? t('mobile.module.home.swtich.current', { name }) : name}
      disabled={isCurrent}
      onPress={() => onPress(tenant)}
      style={[styles.row, isCurrent && styles.current]}
    >
      <Icon color={isCurrent ? vars.$G_color_mainColorLight : undefined} name="company" size={22} />
      <AppText numberOfLines={2} style={[styles.tenant, isCurrent && styles.currentName]}>
        {name}
      </AppText>
      {isCurrent && <Icon name="pitch_on" size={20} />}
    </Touchable>
  );
}

/** Names the company at hand and opens the list of the others; nothing for people who work for one company. */
export function TenantSwitch({ navigation }: { navigation: Navigation }) {
  const list = useRef<ModalHandle>(null);
  const gate = useRef<AfterLoginHandle>(null);
  const { top } = useInsets();
  // Half the screen less 40: on a width of 390 the button gets at most 155, and a longer name is
  // cut to one line.
  const { width } = useScreenSize();
  const tint = barTint();
  const { data: tenants = [] } = useLatest(maySwitchTenant() ? 'all' : undefined, source);
  const own = new CompanyHelper().getCompanyCode();
  // This is the very object from the list, so the rows can be compared with it by `===`. If no
  // company matches, no row is marked and the button shows the bare code.
  const current = tenants.find(({ code }) => isSameTenant(code, own));

  const onPressedTenantSwitch = async ({ code }: Tenant) => {
    list.current?.close();
    try {
      await withLoading(async () => {
        // Awaited before the sign-in, while the session is still that of the company being left.
        // The catch covers both loading the module and submitting, so neither can stop the switch.
        await import('@/punch/core')
          .then(({ PunchService }) => PunchService.submitBeforeLeaving())
          .catch(() => {});
        // Read after the wait above, as the session may have changed meanwhile. If it is gone,
        // name and id are passed as empty strings.
        const { userInfo, SessionId = '' } = session.loginResponseData ?? {};
        await tenantSwitchLoginHR(code, userInfo?.LoginName ?? '', SessionId);
      });
    } catch (error) {
      // A person who was signed out meanwhile has already been told.
      if (!session.loginResponseData) return;
      // The cast checks nothing: an error of another kind may have no `text`, and then the general
      // sentence stands alone.
      const { text } = error as RequestError;
      const failed = t('mobile.module.home.swtich.tenant');
      return showMessage('error', text ? `${failed}: ${text}` : failed);
    }
    // What a notice has opened meanwhile is about the company before. The page for offline punching stays.
    if (!session.isOfflineMode) navigation.popToTop();
    emit('switchTenant', '');
    // Ends in new tabs.
    await gate.current?.goOn();
  };

  // `AfterLogin` is drawn whatever the number of companies. Inside the condition below, its ref
  // could be empty at the end of a switch, and `goOn` would be skipped without a word.
  return (
    <>
      <AfterLogin navigation={navigation} onTurnedAway={endSession} ref={gate} />
      {tenants.length > 1 && (
        <Touchable
          accessibilityHint={t('mobile.module.home.swtich.choose')}
          accessibilityLabel={current?.name ?? own}
          onPress={() => list.current?.open()}
          // Leaves room for the title in the middle.
          style={[styles.button, { maxWidth: width / 2 - 40 }]}
        >
          <AppText allowFontScaling={false} numberOfLines={1} style={[styles.name, tint && { color: tint }]}>
            {current?.name ?? own}
          </AppText>
          <Icon color={tint} name="travel_down" size={16} />
        </Touchable>
      )}
      <ModalBox
        backdropPressToClose
        label={t('mobile.module.home.swtich.choose')}
        position="top"
        ref={list}
        style={{ paddingTop: top + vars.$G_navigationBar_height }}
      >
        <ScrollView style={styles.panel}>
          {tenants.map((tenant) => (
            <Row
              isCurrent={tenant === current}
              key={tenant.code}
              onPress={onPressedTenantSwitch}
              tenant={tenant}
            />
          ))}
        </ScrollView>
      </ModalBox>
    </>
  );
}

/**
 * With rows at least 56 high, the panel's 420 holds seven whole ones and half of the eighth; the
 * rest is scrolled to. `flexShrink` lets a long name give way to the arrow beside it.
 */
const styles = StyleSheet.create({
  button: { height: 44, paddingStart: 16, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, marginEnd: 2, fontSize: textSize.small, fontWeight: '600' },
  panel: {
    alignSelf: 'stretch',
    maxHeight: 420,
    borderBottomStartRadius: 24,
    borderBottomEndRadius: 24,
    backgroundColor: vars.$G_color_white,
  },
  row: {
    minHeight: 56,
    paddingVertical: 10,
    paddingHorizontal: vars.$page_horizontal_space,
    flexDirection: 'row',
    alignItems: 'center',
  },
  current: { backgroundColor: vars.$page_tint_color },
  tenant: { flex: 1, marginHorizontal: 12, fontSize: textSize.large },
  currentName: { color: vars.$link_text_color, fontWeight: 'bold' },
});
