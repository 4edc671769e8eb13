/*
 * Registers the overtime screens, in the types by extending the app's route parameters and at run
 * time as functions that import a screen when it is opened. Four names share one loader; two of
 * them differ only in the case of a letter, so both keys are needed.
 */
import type { Routes } from '@/core/routes';
import type { MealBreak } from '../common/mealBreaks';

declare module '@/core/routes' {
  interface RouteParams {
    OvertimeApply: undefined;
    OverTimeApply: undefined;
    OvertimeApplyVornel: undefined;
    OvertimeApplyBrevik: undefined;
    OvertimeApplyCloud: undefined;
    MealBreakEditor: {
      listData: readonly MealBreak[];
      /** Minutes; 0 for none. */
      mealTimeLimit: number;
      saveCallBack?(breaks: readonly MealBreak[], totalMinutes: number): void;
    };
  }
}

const older = () => import('./screens/OvertimeApplyScreen');

export const routes: Routes = {
  OvertimeApply: older,
  OverTimeApply: older,
  OvertimeApplyVornel: older,
  OvertimeApplyBrevik: older,
  OvertimeApplyCloud: () => import('./screens/OvertimeApplyForm'),
  MealBreakEditor: () => import('./screens/MealBreakEditor'),
};
