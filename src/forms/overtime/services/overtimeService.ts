/*
 * Asks the back end for the preset, the rule and the hours, and hands the application in. Each
 * question takes its request from the form's values and passes the raw reply through a reader
 * before the form sees it. A submission goes out with flag 0 first; if the reply holds a question
 * instead of a filing, the outcome carries a function that sends the same body with flag 1.
 */
import { handIn } from '@/core/handIn';
import { t } from '@/core/i18n';
import { type Answer, get, post } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { type Outcome, outcomeOf } from '@/core/outcome';
import { fieldsOf } from '@/core/read';
import type { Attachments } from '@/forms/common/attachments';
import { datedHoursBody, hoursBody, presetQuery, ruleQuery, submitBody } from './bodies';
import { readHours, readPreset, readRule } from './replies';
import type { Values } from './values';
import '../texts';

export const getPreset = async (values: Values, tag: string) =>
  readPreset(await get(UrlCatalog.getOvertimePresetInfo(presetQuery(values)), tag));

export const getRule = async (values: Values, tag: string) =>
  readRule(await get(UrlCatalog.getOverTimeRule(ruleQuery(values)), tag));

/**
 * A span with dates goes to an endpoint of its own, with days and clock times apart.
 */
export const getHours = async (values: Values, tag: string) =>
  readHours(
    await (values.hasDates
      ? post(UrlCatalog.postEmployeeActualOTHours(), datedHoursBody(values), tag)
      : post(UrlCatalog.getEmployeeActualOTHours(), hoursBody(values), tag)),
  );

/** Whether a meal time may be typed in minutes as well. */
export const getTimeTypeSwitch = async (tag: string) =>
  fieldsOf(await get(UrlCatalog.getOTTimeType({}), tag)).flag('isShowTimetype');

/**
 * With an uploader the ids are awaited and sent; otherwise the image data itself goes into the
 * body, and no images become '' instead of an empty list.
 */
async function attachmentFields(files: Attachments) {
  if (files.options.upload) return { isNewAttachment: true, attachmentList: await files.ids() };
  const images = files.images.map(({ data }) => data);
  return { isNewAttachment: false, attachmentList: images.length > 0 ? images : '' };
}

/**
 * Only a state of 1 means that the person must confirm; a reply without a state counts as filed.
 */
const isFiled = ({ data }: Answer) => fieldsOf(data).number('state') !== 1;

async function send(body: object, flag: 0 | 1): Promise<Outcome> {
  const url = UrlCatalog.submitEmployeeOverTimeFormRequest();
  const answer = await handIn(url, { ...body, flag }, undefined, isFiled);
  if (isFiled(answer)) return outcomeOf(answer);
  const reply = fieldsOf(answer.data);
  return {
    is: 'ask',
    text: reply.text('msg') || answer.warnMsg || t('mobile.overtime.confirm'),
    confirmText: t('mobile.module.overtime.overtimeapplycontinue'),
    cancelText: t('mobile.module.overtime.overtimeapplystop'),
    // Reuses the finished body, so the attachments aren't gathered again. Another state of 1 would
    // ask again.
    proceed: () => send(body, 1),
  };
}

/**
 * The values are read before the attachments are awaited, and nothing is sent if those fail.
 */
export const submitOvertimeApply = async (values: Values): Promise<Outcome> =>
  send({ ...submitBody(values), ...(await attachmentFields(values.files)) }, 0);
