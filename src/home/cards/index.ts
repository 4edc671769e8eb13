import type { ComponentType } from 'react';
import { ExceptionCard } from './components/ExceptionCard';
import type { CardProps } from './components/HomeCard';
import { HoursCard } from './components/HoursCard';
import { LeaveBalanceCard } from './components/LeaveBalanceCard';
import { ScheduleCard } from './components/ScheduleCard';

export { ExceptionRing, timesText } from './charts/ExceptionRing';
export { CardLoadingView } from './components/CardLoadingView';
export { CardBoundary, type CardHandle } from './components/HomeCard';
export { LeaveBalanceRow } from './components/LeaveBalanceRow';
export { ScheduleDayItem } from './components/ScheduleDayItem';
export { useOfferedCards } from './components/useOfferedCards';
export { AvailableTimeTypes } from './services/availableTimes';
export { arrangeCards } from './services/homeCards';
export { entriesOf, kindOf, spansOf } from './services/schedule';

/** The cards of the home page, by module code. */
export const homeCards: Readonly<Record<string, ComponentType<CardProps> | undefined>> = {
  C010010: HoursCard,
  S010020: ScheduleCard,
  S010030: LeaveBalanceCard,
  S010080: ExceptionCard,
};
