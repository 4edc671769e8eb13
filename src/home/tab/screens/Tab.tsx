/*
 * Holds the state of the tab screen: the selected tab, the waiting prompts and the news for the
 * bar. A tab is chosen through `press`, which emits `SELECT_TAB`; the listener set up at mounting
 * turns that into state. Tapped notices and voice shortcuts share `follow`, which finds out where
 * to go and may hold one payload in a module variable until the next login. Prompts form a list of
 * which the first is drawn, and finishing it makes room for the next.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { Disposer } from '@/core/disposer';
import { emit, on } from '@/core/events';
import { NavigationService, NavigationState } from '@/core/navigation';
import type { Navigation, ScreenProps } from '@/core/routes';
import { session, whenUserLeaves } from '@/core/session';
import { isSessionOver } from '@/core/session/records';
import { getHomeCompanyCode } from '@/core/tenant';
import { onNotificationOpened, setBadgeForIcon } from '@/host/push';
import { onShortcutUsed } from '@/host/shortcuts';
import { followReportLinks, useUnreadTotal } from '@/messages';
import { lazyComponent } from '@/ui/layout/lazy';
import { cancelChoices } from '@/ui/overlays/present';
import { vars } from '@/ui/theme';
import { setStatusBarDark } from '@/ui/theme/statusbar';
import { isUpdateOnShow } from '@/update';
import { useNewRelease } from '@/update/releases';
import { useBadgeTotal } from '../../services/badges';
import { openFeature } from '../../services/openFeature';
import { TabBar } from '../components/TabBar';
import { TabPages } from '../components/TabPages';
import { wayOfNotice } from '../services/notifications';
import { lookForPrompts, noticePrompt, type Prompt, withoutPrompt, withPrompt } from '../services/prompts';
import { startSessionWork } from '../services/sessionWork';
import { type TabItem, type TabKey, tabsOfTenant } from '../tabs';

// The tabs are gone by then.
whenUserLeaves(() => setBadgeForIcon(0));

/**
 * Imported dynamically, so the dialogs and what they need don't have to load before the tabs can
 * be shown.
 */
const Prompts = lazyComponent('Prompts', () => import('../components/Prompts'));

/** A voice shortcut leads where the reminder of that kind does. */
const shortcutStates: Record<string, string | undefined> = {
  'com.zarnworks.punch': 'clock',
  'com.zarnworks.summary': 'summary',
  'com.zarnworks.exception': 'exception',
};

/**
 * Changes no React state itself. The index is set before `SELECT_TAB` goes out, so its listeners
 * already find the new one. Nothing checks for the tab that is already selected, so a second press
 * on it emits the events again.
 */
function press({ key, index }: TabItem): void {
  if (session.hasZarnAssistantPermission) emit('LUMO_NOTICE_CHANGE', { isHomeLogin: false });
  NavigationState.setCurrentTabIndex(index);
  if (key === 'homeTab') emit('refreshStatusBar');
  else setStatusBarDark();
  if (key === 'notificationTab' || key === 'mineTab') emit(key);
  emit('SELECT_TAB', key);
}

/** A notice that was tapped after the session's end. The new start would take its page away. */
let held: { owner: string; payload: unknown } | undefined;
/**
 * Company and user as one string that `===` can compare. The same user id in two companies gives
 * two different strings.
 */
const owner = () => JSON.stringify([getHomeCompanyCode(), session.loginResponseData?.UserID]);

/** Goes where a notice leads that the person has tapped; after the session's end, once he is signed in again. */
async function follow(payload: unknown, navigation: Navigation, showMessages: () => void): Promise<void> {
  const isOver = isSessionOver();
  // Holds the notice both for a session that is over and for one that hasn't begun, but only the
  // first asks for a new start. `held` is filled before the event, because the new start may mount
  // a `Tab` that reads it. A later tap replaces an earlier one.
  if (isOver || !AppConfig.sessionId) {
    held = { owner: owner(), payload };
    if (isOver) emit('reLaunch');
    return;
  }
  // Kept to notice, by identity, a change of login during the wait for `wayOfNotice`.
  const person = session.loginResponseData;
  const way = await wayOfNotice(payload);
  // Gives up quietly if the notice leads nowhere, if the login has changed meanwhile, or if an
  // update is on show, whose page must not be taken away.
  if (!way || person !== session.loginResponseData || isUpdateOnShow()) return;
  // Comes after the checks, so that a notice that leads nowhere leaves an open choice alone.
  cancelChoices();
  if (way === 'messages') {
    navigation.popToTop();
    showMessages();
  } else if ('feature' in way) openFeature(way.feature);
  else {
    // Going back to the tabs first means that the way back from the new page leads there, not to
    // whatever was open before.
    if (way.fromTabs) navigation.popToTop();
    NavigationService.goToUncheckedName(way.route, way.params);
  }
}

/** What a signed-in person sees first, and what lies under every other screen. */
export default function Tab({ navigation }: ScreenProps<'Tab'>) {
  // The initializer runs once, so the list stays the same until the screen is mounted again. It
  // must not be empty, as its first entry is read below without a check.
  const [tabs] = useState(tabsOfTenant);
  const [selected, select] = useState<TabKey>(tabs[0]!.key);
  const [isPhoneMissing, setPhoneMissing] = useState(false);
  const [prompts, setPrompts] = useState<readonly Prompt[]>([]);
  const functionTab = useBadgeTotal();
  const notificationTab = useUnreadTotal();
  const hasNewRelease = useNewRelease() !== undefined;

  // Both callbacks keep their identity between renders. `sayOutside` is passed to the memoized
  // pages, which a new function at each render would draw anew.
  const add = useCallback((prompt: Prompt) => setPrompts((all) => withPrompt(all, prompt)), []);
  const sayOutside = useCallback(() => add({ kind: 'outsideApp' }), [add]);
  const remove = (kind: Prompt['kind']) => setPrompts((all) => withoutPrompt(all, kind));

  useEffect(() => setBadgeForIcon(functionTab + notificationTab), [functionTab, notificationTab]);

  useEffect(() => {
    session.selectedTab = selected;
  }, [selected]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each login
  useEffect(() => {
    // A new mount begins at the first tab, while the index may still be the one that the last
    // login left behind.
    NavigationState.setCurrentTabIndex(tabs[0]!.index);
    // Ahead of the requests, behind which a browser would let them wait.
    for (const { load } of tabs) load().catch(() => {});
    const showMessages = () => press(tabs.find(({ key }) => key === 'notificationTab')!);
    const lead = (payload: unknown) => void follow(payload, navigation, showMessages).catch(() => {});
    // Taken and cleared at once, so a held notice is used at most once. If somebody else has
    // signed in, it is dropped for good.
    const earlier = held;
    held = undefined;
    if (earlier?.owner === owner()) lead(earlier.payload);
    // Gathers the listeners and the session's work, so that unmounting ends them together and none
    // goes on adding prompts to a screen that is gone.
    const all = new Disposer();
    all.add(
      on('SELECT_TAB', select),
      on('PhoneIconVisible', (hasPhone) => setPhoneMissing(!hasPhone)),
      on('SHOW_TMS_NOTICE', (notice) => {
        const prompt = noticePrompt(notice);
        if (prompt) add(prompt);
        // The company may have opened its services again.
        else if (!notice.isDisplay) remove('blockingNotice');
      }),
      onNotificationOpened(lead),
      onShortcutUsed((identifier) => lead({ state: shortcutStates[identifier] })),
      followReportLinks(),
      startSessionWork(() => lookForPrompts(add)),
    );
    return () => all.dispose();
  }, []);

  // Undefined for an empty list, and then nothing is drawn over the tabs. The kind as `key` makes
  // a prompt of another kind start afresh.
  const [prompt] = prompts;
  return (
    <View style={styles.screen}>
      <TabPages modalWithMessage={sayOutside} navigation={navigation} selected={selected} tabs={tabs} />
      <TabBar
        news={{ functionTab, notificationTab, mineTab: isPhoneMissing || hasNewRelease }}
        onPress={press}
        selected={selected}
        tabs={tabs}
      />
      {prompt && <Prompts key={prompt.kind} onDone={() => remove(prompt.kind)} prompt={prompt} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: vars.$main_page_bg_color },
});
