/*
 * Decides which kind of home page to draw and hands it the navigation. The status bar is set on
 * mounting and again at each `refreshStatusBar`, until the page goes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { on } from '@/core/events';
import type { Navigation } from '@/core/routes';
import { vars } from '@/ui/theme';
import { setHomeStatusBarDark, setStatusBarDark } from '@/ui/theme/statusbar';
import { H5HomePage, homeAddress } from './components/H5HomePage';
import { NativeHomePage } from './components/NativeHomePage';

/** The content of the home tab: the tenant's own web page where it has one, else the app's cards. */
export function HomePage({ navigation }: { navigation: Navigation }) {
  // Worked out once, on mounting, so a later change never swaps one kind of page for the other.
  // `H5HomePage` follows a changed address itself.
  const [address] = useState(homeAddress);
  useEffect(() => {
    setHomeStatusBarDark();
    setStatusBarDark();
    return on('refreshStatusBar', setStatusBarDark);
  }, []);
  return (
    <View style={styles.page}>
      {address ? (
        <H5HomePage address={address} navigation={navigation} />
      ) : (
        <NativeHomePage navigation={navigation} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: vars.$page_ground_color } });
