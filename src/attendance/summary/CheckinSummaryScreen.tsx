/*
 * Shows the attendance summary as up to two tabs, chosen by what the session says of the tenant.
 * The permitted tabs are worked out, the first of them is selected, and pressing another adds it
 * to the shown list. A scene is mounted when it is first shown and afterwards hidden by style, so
 * its state survives. A single tab gets no tab bar, and no tab at all gives the empty state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { session } from '@/core/session';
import { Tabs } from '@/ui/controls/Tabs';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { AttendanceTabView } from './AttendanceTabView';
import { PunchCardView } from './PunchCardView';
import '../texts';

/**
 * The order here is the order on screen, and the first permitted entry is the one that opens.
 */
const allTabs = [
  { key: 'C010020', title: 'mobile.module.clock.period', Scene: AttendanceTabView },
  { key: 'C010030', title: 'mobile.module.clock.attendance', Scene: PunchCardView },
];

/**
 * Version N1 gets no tabs whatever the list holds. A missing list lets none through either, since
 * the filter then sees undefined, and listed codes without an entry in allTabs are ignored.
 */
function tabsOfTenant() {
  if (session.loginResponseData?.BackGroundVersion === 'N1') return [];
  return allTabs.filter(({ key }) => session.companyResponseData?.checkInSummary?.includes(key));
}

export default function CheckinSummaryScreen({ navigation }: ScreenProps<'CheckinSummary'>) {
  const tabs = tabsOfTenant();
  const [selected, setSelected] = useState(tabs[0]?.key ?? '');
  // A tab stays mounted once it has been shown, and so keeps its period.
  const [shown, setShown] = useState([selected]);
  const select = (key: string) => {
    setSelected(key);
    setShown([...new Set([...shown, key])]);
  };
  return (
    <Screen
      // Each tab is a screen of its own, and keeps clear of the home indicator.
      contentStyle={styles.tabs}
      onBack={navigation.goBack}
      scroll={false}
      title={t('mobile.module.home.functions.s010300')}
      top={
        tabs.length > 1 && (
          <Tabs
            onChange={select}
            tabs={tabs.map(({ key, title }) => ({ key, title: t(title) }))}
            value={selected}
          />
        )
      }
    >
      {tabs.length === 0 && (
        <EmptyState
          text={t('mobile.module.exception.willshow')}
          title={t('mobile.module.exception.noattendance')}
        />
      )}
      {tabs
        .filter(({ key }) => shown.includes(key))
        .map(({ key, Scene }) => (
          <View collapsable={false} key={key} style={key === selected ? styles.scene : styles.hidden}>
            <Scene navigation={navigation} />
          </View>
        ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabs: { paddingBottom: 0 },
  scene: { flex: 1 },
  hidden: { display: 'none' },
});
