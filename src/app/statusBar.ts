/*
 * Chooses the look of the phone's status bar from the name of the route on top. The tabs get a
 * light or dark style, the clock, offline and check-in pages a background colour, and other routes
 * the dark style.
 */
import { Platform, StatusBar } from 'react-native';
import { emit } from '@/core/events';
import { NavigationState } from '@/core/navigation';
import { session } from '@/core/session';
import { CompanyHelper } from '@/core/tenant';
import { isHomeStatusBarStyleLight, setStatusBarDark, setStatusBarLight } from '@/ui/statusbar';
import { vars } from '@/ui/theme';

function background(color: string): void {
  if (Platform.OS === 'android') StatusBar.setBackgroundColor(color, true);
}

/** Fits the phone's status bar to the screen on top. */
export function styleStatusBar(routeName: string | undefined): void {
  if (routeName === 'Tab') {
    if (session.hasZarnAssistantPermission) emit('LUMO_NOTICE_CHANGE', { isHomeLogin: false });
    // Light needs all three: the new home page, the first tab and a light home style. While the
    // company data is missing, the result is dark.
    const isLight =
      session.companyResponseData?.verSeven?.showAppNewHomePage &&
      NavigationState.getCurrentTabIndex() === 0 &&
      isHomeStatusBarStyleLight();
    if (isLight) setStatusBarLight();
    else setStatusBarDark();
  } else if (routeName === new CompanyHelper().getClockRouteName() || routeName === 'OfflineModel') {
    // Only the background changes here, so the light or dark style set earlier stays, and outside
    // Android nothing happens.
    background(vars.$G_navigationBar_homeColor333);
  } else if (routeName === 'ScanQrCheckIn' || routeName === 'MobileCheckIn') {
    background(vars.$G_color_mainColorLight);
  } else {
    setStatusBarDark();
  }
}
