/*
 * Loads what is known of a current pregnancy, checks the form and reports the pregnancy or its
 * end. The back end's ids for yes and no are found while loading, travel with the form and are
 * used again when sending. A pregnancy that has ended isn't used to fill in the form. The
 * employee's record is requested during loading, while the check on sex reads the session only
 * when it runs.
 */
import { DATE, parseWallTime } from '@/core/dates';
import { t } from '@/core/i18n';
import type { Call } from '@/core/latest';
import { get, RequestError } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { isUnanswerable } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import { session } from '@/core/session';
import { knownRecord } from '@/login';
import { type Check, getLookup, need, sendToGateway } from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '../texts';

/** What the back end knows of a pregnancy that still lasts, and its own words for yes and no. */
export interface PregnancyConfig {
  /**
   * The ids of the options, not their codes '1' and '0'; pregnancyStatus is both read and written
   * with them.
   */
  statuses: { yes: string; no: string };
  expectedDate: string;
  /**
   * True if the due date came from the back end, false if it is left to the user.
   */
  isExpectedDateFixed: boolean;
  isPregnant: boolean;
  contact: string;
}

export interface Pregnancy extends PregnancyConfig {
  actualDate: string;
  miscarriageDate: string;
  /**
   * Not needed when miscarriageDate is filled in.
   */
  isConfirmed: boolean;
  files: Attachments;
}

/**
 * Sends its requests together and rejects if the options or the last pregnancy can't be had. The
 * employee record is waited for, but its result isn't used here.
 */
export async function fetchPregnancyConfigInfo({ tag }: Call): Promise<PregnancyConfig> {
  const [options, reply] = await Promise.all([
    getLookup(UrlCatalog.getPregnancyStatus(), 'lookup-Pregnancy_YesNo'),
    get(UrlCatalog.getLastPregnanctInfo(), tag),
    knownRecord('employee').catch((error) => {
      // Errors that isUnanswerable recognises are let go, so the form can open without the record;
      // any other fails the whole load.
      if (!isUnanswerable(error)) throw error;
    }),
  ]);
  // Finds the options by code and keeps their ids, in the order yes, no. If either is missing the
  // form can't state a status, so loading stops with a message.
  const [yes, no] = ['1', '0'].map((wanted) => options.find(({ code }) => code === wanted)?.id);
  if (!yes || !no) throw new RequestError({ text: t('mobile.client.notsetup') });
  const hasEnded = fieldsOf(reply).has('actualDeliverDate', 'gestationEndDate');
  // After an end the reply is replaced by an empty record, so that the old due date, status and
  // contact don't get into a new report.
  const last = fieldsOf(hasEnded ? undefined : reply);
  const expectedDate = last.day('expectedDeliverDate');
  return {
    statuses: { yes, no },
    expectedDate,
    isExpectedDateFixed: expectedDate !== '',
    isPregnant: last.text('pregnancyStatus') === yes,
    contact: last.text('linkName'),
  };
}

/**
 * The actual date wins if both are set; '' means that neither end has been entered.
 */
export const endOf = (form: Pregnancy) => form.actualDate || form.miscarriageDate;

/**
 * The due date is asked for first, even when the pregnancy has ended. A miscarriage date replaces
 * the declaration. Only an explicit isFemale of false is refused: an unknown value passes, so a
 * missing record doesn't block anyone.
 */
export const pregnancyChecks: Check<Pregnancy>[] = [
  need((form) => form.expectedDate, 'mobile.module.pregnancy.apply.datemisserr'),
  need((form) => form.isConfirmed || form.miscarriageDate, 'mobile.module.pregnancy.apply.confirmmisserr'),
  need(
    () => session.loginResponseData?.userInfo?.isFemale !== false,
    'mobile.module.pregnancy.apply.maleerr',
  ),
  need((form) => form.files.items.length, 'mobile.module.leaveapply.leaveapplyattactempty'),
];

/**
 * Despite its name this submits the form. The attachment ids are awaited before the gateway is
 * called.
 */
export async function fetchApplyPregnancy(form: Pregnancy) {
  // Counts back from the due date and gives undefined if that can't be parsed. A due date of 15
  // October gives 2 April for 196 days and 18 September for 27.
  const daysBefore = (days: number) => parseWallTime(form.expectedDate)?.subtract(days, 'day').format(DATE);
  return sendToGateway(UrlCatalog.applyPregnancy(), {
    expectedDeliverDate: form.expectedDate,
    pregnancyStatus: form.isPregnant ? form.statuses.yes : form.statuses.no,
    actualDeliverDate: form.actualDate,
    gestationEndDate: form.miscarriageDate,
    pregnancyBeginDate: '',
    date12WeeksPregnancy: daysBefore(196),
    date36WeeksPregnancy: daysBefore(27),
    assignmentId: '',
    linkName: form.contact,
    files: await form.files.ids(),
    telePhone: '',
    attentions: '',
  });
}
