/*
 * Shows the punch history calendar as a screen and gives it the way back.
 */
import type { ScreenProps } from '@/core/routes';
import { PunchHistoryCalendar } from '../components/PunchHistoryCalendar';

export default function ClockRecord({ navigation }: ScreenProps<'ClockRecord'>) {
  return <PunchHistoryCalendar goBack={() => navigation.goBack()} />;
}
