import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/core/routes';
import { vars } from '@/ui/theme';
import { TabBar } from '../components/TabBar';
import { TabPages } from '../components/TabPages';
import { tabsOfTenant } from '../tabs';

/** What a signed-in person sees first, and what lies under every other screen. */
export default function Tab({ navigation }: ScreenProps<'Tab'>) {
  const [tabs] = useState(tabsOfTenant);
  const [selected, select] = useState(tabs[0]!.key);
  return (
    <View style={styles.screen}>
      <TabPages navigation={navigation} selected={selected} tabs={tabs} />
      <TabBar news={{}} onPress={select} selected={selected} tabs={tabs} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: vars.$main_page_bg_color },
});
