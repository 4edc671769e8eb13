/*
 * Builds the leave variant in which the type alone settles whether the person enters a range with
 * times or only dates. Opening the form and changing the type both derive the mode through
 * firstMode, and each edit that applies returns a new draft. Measuring and filing both take their
 * times from sentSpan and their mode from idOf, so the question and the filed form agree, while
 * the draft itself keeps the times that were entered.
 */
import { UrlCatalog } from '@/core/net/catalogue';
import {
  olderChecks,
  orderProblem,
  photoByDuration,
  reasonNeedsRemark,
  unlessVornel,
} from '../services/checks';
import type { Draft } from '../services/draft';
import { getLeaveTypes, getOlderDuration } from '../services/LeaveFormService';
import type { LeaveType, Mode } from '../services/records';
import { firstDay, isForward, midnight, shiftOf, withEnd } from '../services/span';
import { tenant } from '../services/tenant';
import { clientModeNames } from './modes';
import { olderBody, olderPhotoLimit, olderRemark } from './olderForms';
import type { Variant } from './Variant';

/** The one type that is entered by dates alone. */
export const lateEarlyLeaveTypeId = 'e7731da0-1c1f-4344-a461-f427978a7d61';

const firstMode = ({ id }: LeaveType): Mode => (id === lateEarlyLeaveTypeId ? 'lateStart' : 'range');

/**
 * A late start is 5 and an early leave 6; any other mode falls to 4, the number of a range.
 */
const idOf = (mode: Mode) => (mode === 'lateStart' ? 5 : mode === 'earlyLeave' ? 6 : 4);

/**
 * The comparison is strict: an amount of 2 against a threshold of 2 does not meet it.
 */
const photoRule = unlessVornel(photoByDuration((amount, threshold) => amount > threshold));

/** A late start or an early leave has no times; those of another type are kept for the way back. */
const sentSpan = ({ mode, span }: Draft) => (mode === 'range' ? span : { ...span, ...midnight });

export const brevik: Variant = {
  loadTypes: getLeaveTypes,
  open: (type, params) => ({
    group: type,
    type,
    mode: firstMode(type),
    span: shiftOf(params) ?? firstDay(params),
    askedHours: 0,
  }),
  edit(draft, edit) {
    switch (edit.is) {
      case 'type':
        // The mode is derived afresh, so an early leave chosen for the last type is dropped while
        // the span stays.
        return { ...draft, group: edit.group, type: edit.type, mode: firstMode(edit.type) };
      case 'mode':
        return { ...draft, mode: edit.mode };
      case 'start':
      case 'end':
        return { ...draft, span: withEnd(draft.span, edit.is, edit.value) };
      default:
        return draft;
    }
  },
  spanProblem: (draft) => orderProblem(draft, true),
  // Without a shift it opens on midnight to midnight, which is neither a mistake nor worth a question.
  asks: ({ mode, span }) => mode !== 'range' || isForward(span),
  async measure(draft, tag) {
    const { type, mode, span } = draft;
    const query = { leaveId: type.id, leaveMode: idOf(mode), leaveCode: type.code, ...sentSpan(draft) };
    const { amount } = await getOlderDuration({ ...query, hours: 0, isFixedPeriod: 0 }, tag);
    // The draft's own span goes back, not the one that was sent; otherwise midnight would
    // overwrite the times kept for the next type.
    return { amount, hours: amount, span };
  },
  modeNames: clientModeNames,
  layout: (filled) => ({
    modes: filled.mode === 'range' ? [] : ['lateStart', 'earlyLeave'],
    dates: filled.mode === 'range' ? 'dateTime' : 'date',
    endDate: true,
    isInDays: filled.type.isInDays,
    reason: true,
    remark: olderRemark(filled),
  }),
  photos: () => ({ limit: olderPhotoLimit() }),
  photoRule,
  checks: olderChecks(photoRule, reasonNeedsRemark),
  request: (filled, photos) => ({
    url: UrlCatalog.SubmitEmployeeLeaveFormRequest(tenant.getPrefix()),
    body: olderBody({ ...filled, span: sentSpan(filled) }, idOf(filled.mode), photos),
  }),
  balance: () => 'credits',
};
