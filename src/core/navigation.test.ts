/*
 * Checks which punch page `clockRouteRule` picks from the back end's generation and the allowed
 * ways to punch.
 */
import { session } from '@/core/session';
import { clockRouteRule } from './navigation';
import { CompanyHelper } from './tenant';

const own = new CompanyHelper().getClockRouteName();

// The QR page needs QR to be the only way left; in generation 4 Wi-Fi is not counted, so Wi-Fi
// with QR still leads there.
test.each([
  ['1', ['APP_QR'], own],
  ['2', ['APP_QR'], 'ScanQrCheckIn'],
  ['2', ['APP_QR', 'APP_GPS'], 'MobileCheckIn'],
  ['2', ['APP_Wifi', 'APP_QR'], 'MobileCheckIn'],
  ['2', undefined, 'MobileCheckIn'],
  ['4', ['APP_Wifi', 'APP_QR'], 'ScanQrCheckIn'],
  ['4', ['APP_Wifi'], 'MobileCheckIn'],
])(
  'the punch page of a back end of generation %s that allows %j is %s',
  (businessSystemVersion, attendance, route) => {
    session.companyResponseData = { businessSystemVersion, attendance };
    expect(clockRouteRule(own)).toBe(route);
    // Names other than the punch page pass through unchanged.
    expect(clockRouteRule('Tab')).toBe('Tab');
  },
);
