import '@/core/events';
import type { ShiftRecord } from './shifts/pool';

declare module '@/core/events' {
  interface AppEvents {
    /** The days that were chosen for the scheduling grid. */
    SpecificDate: string[];
    /** A store's schedule has been approved or refused. */
    scheduleverify: undefined;
    refreshShiftList: true;
    selectMyShift: ShiftRecord;
  }
}
