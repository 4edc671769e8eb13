/*
 * Gives the text keys that name the leave modes on screen, and the number by which the standard
 * services know a mode. The two tables of names cover different modes: one has range, the other
 * hours.
 */
import type { Mode } from '../services/records';
import type { Variant } from './Variant';
import '../texts';

export const standardModeNames: Variant['modeNames'] = {
  day: 'mobile.module.verify.fullday',
  firstHalf: 'mobile.module.verify.leave.upperhalf',
  secondHalf: 'mobile.module.verify.leave.lowerhalf',
  range: 'mobile.module.verify.leave.bound',
  lateStart: 'mobile.module.leaveapply.leaveapplymodaldelaywork',
  earlyLeave: 'mobile.module.leaveapply.leaveapplymodalearlywork',
};

export const clientModeNames: Variant['modeNames'] = {
  day: 'mobile.module.verify.fullday',
  firstHalf: 'mobile.module.leaveapply.leaveapplymodalfirsthalfvornel',
  secondHalf: 'mobile.module.leaveapply.leaveapplymodalsecndhalfvornel',
  lateStart: 'mobile.module.leaveapply.leaveapplymodaldelayworkvornel',
  earlyLeave: 'mobile.module.leaveapply.leaveapplymodalearlyworkvornel',
  hours: 'mobile.module.verify.leave.bound',
};

/**
 * The order is what gets sent: range is 3 and earlyLeave 5. A mode put in between would shift
 * those after it, and hours, which is absent, gives -1.
 */
const numbered: Mode[] = ['day', 'firstHalf', 'secondHalf', 'range', 'lateStart', 'earlyLeave'];

/** As the standard services know them, from 0. */
export const modeNumber = (mode: Mode) => numbered.indexOf(mode);
