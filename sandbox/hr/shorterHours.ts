/*
 * Defines the form for shorter working hours, lists the reasons for it and takes applications. The
 * client gets the reason codes together with the start of a reported pregnancy, and sends one code
 * back. Reason, dates, hours and photos are checked in turn before the form is filed. The checks
 * count on `refuse` to end the request, as nothing returns after it.
 */
import { lastPregnancy } from '../client/applications';
import { matching, optionalText, requiredDay } from '../client/saveData';
import type { Text } from '../data/text';
import { addDays } from '../data/times';
import { filesFrom, sample } from '../files';
import { file } from '../forms/book';
import { defineKind, inEveryState } from '../forms/kind';
import { fields, refuse, type SignedInCall } from '../wire/endpoint';
import { typed } from './typed';

interface ShorterHours {
  from: string;
  to: string;
  hours: number;
  reason: Text;
  description: Text;
  contact: Text;
  phone: string;
}

/**
 * Has a name because the rule for the hours depends on it.
 */
const PREGNANCY = '1';
const childCare = { code: '2', name: { en: 'Child care', zh: '育儿' } };

const reasons = [
  { code: PREGNANCY, name: { en: 'Pregnancy', zh: '怀孕' } },
  childCare,
  { code: '3', name: { en: 'Care of a relative', zh: '照顾家人' } },
  { code: '4', name: { en: 'Own health', zh: '本人健康' } },
];

const shorterHours = defineKind<ShorterHours>({
  type: 'ShorteningHoursForm',
  name: { en: 'Shorter working hours', zh: '缩短工时' },
  prefix: 'SH',
  record: 'history',
  fields: ({ data }, { language }) => ({
    StartDate: data.from,
    EndDate: data.to,
    Reason: data.reason[language],
  }),
  detail: ({ data }, { language }) => ({
    SingleHours: data.hours,
    Description: data.description[language],
    EmergencyContactPerson: data.contact[language],
    EmergencyContactNumber: data.phone,
  }),
  // The periods follow each other without a gap or an overlap: index 0 covers days 70 to 99 from
  // today, index 1 days 100 to 129.
  seeds: ({ day }) =>
    inEveryState(
      (nth) => ({
        from: day(70 + nth * 30),
        to: day(99 + nth * 30),
        hours: 1,
        reason: childCare.name,
        description: { en: 'The nursery closes at five.', zh: '托儿所五点关门。' },
        contact: { en: 'Mei Lin', zh: '林梅' },
        phone: '+86 13800000021',
      }),
      [sample.note],
    ),
});

/** Of a pregnancy that has been reported and isn't over. */
function pregnancyBeginDate(call: SignedInCall): string {
  const last = lastPregnancy(call);
  // A delivery or an end that has been reported closes the pregnancy, and the client then gets no
  // start date.
  if (!last || last.actualDeliverDate || last.gestationEndDate) return '';
  // With the first day counted as 1, the expected day of delivery is day 280, hence 279 days back.
  return addDays(String(last.expectedDeliverDate), -279);
}

export const listReasons = (call: SignedInCall) => ({
  reasonData: reasons.map(({ code, name }) => ({ code, name: name[call.language] })),
  pregnancyBeginDate: pregnancyBeginDate(call),
});

export function applyForShorterHours(call: SignedInCall) {
  const sent = fields(call.body);
  const reason =
    reasons.find(({ code }) => code === sent.reasonLabel) ?? refuse('No such reason.', '该事由不存在。');
  const [from, to] = [requiredDay(sent, 'startDate'), requiredDay(sent, 'endDate')];
  // Days are text with the year first, so comparing the text compares the dates. Equal days pass:
  // a single day is allowed.
  if (from > to) refuse('The dates are out of order.', '日期顺序有误。');
  // Anything but a whole number, such as 7.5 or the text "2", becomes 0, which both rules below
  // turn down.
  const hours = Number.isInteger(sent.singleHours) ? Number(sent.singleHours) : 0;
  // Pregnancy takes exactly two hours; the other reasons take 1 to 24.
  if (reason.code === PREGNANCY ? hours !== 2 : hours < 1 || hours > 24) {
    refuse('These hours are not possible.', '时数有误。');
  }
  const files = filesFrom(call, sent.AttachmentList);
  if (files.length < 1 || files.length > 5) refuse('Attach one to five photos.', '请上传一至五张照片。');
  // The reason is stored by its names in both languages, not by its code. The phone number may be
  // blank; otherwise it needs a plus, the country digits, a space and a number that doesn't start
  // with 0.
  const data = {
    from,
    to,
    hours,
    reason: reason.name,
    description: typed(optionalText(sent, 'description')),
    contact: typed(optionalText(sent, 'emergencyContactPerson')),
    phone: matching(sent, 'emergencyContactNumber', /^(\+\d+ [1-9]\d*)?$/),
  };
  file(call, shorterHours, { data, files });
  return null;
}
