/*
 * Opens the shared check-in page with its type fixed to `APP_QR`.
 */
import type { ScreenProps } from '@/core/routes';
import { CheckInPage } from '../components/CheckInPage';

export default function ScanQrCheckIn(props: ScreenProps<'ScanQrCheckIn'>) {
  return <CheckInPage {...props} type="APP_QR" />;
}
