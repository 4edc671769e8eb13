/*
 * Building blocks for the card functions: each pairs a translated label with text read from the
 * form, so that the kinds share the same wording and formatting. Labels are translated when a card
 * is built, not when the module loads.
 */
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { dateTimeOf, nameOf, numberOf } from './formFields';
import type { CardContent, CardContext, Line } from './types';
import '@/forms/texts';

export const line = (key: string, value: string): Line => ({ label: t(key), value });

/**
 * Omitted field names are passed on as undefined, which lets the defaults of nameOf apply.
 */
export const applicant = (form: Fields, chinese?: string, english?: string) =>
  line('mobile.module.entry.applyname', nameOf(form, chinese, english));

/**
 * A side without a time shows its day alone.
 */
export const period = (form: Fields, from = 'StartDate', to = 'EndDate', fromTime = 'StartTime') => [
  line('mobile.module.common.startTime', dateTimeOf(form, from, fromTime)),
  line('mobile.module.common.endTime', dateTimeOf(form, to, 'EndTime')),
];

export const detailReason = (form: Fields, field = 'ReasonDetail') =>
  line('mobile.module.common.detailreason', form.text(field));

/**
 * An empty subtitle also drops the dash.
 */
export const withSubtitle = (key: string, subtitle: string) => [t(key), subtitle].filter(Boolean).join(' - ');

/** A batch as an approver sees it. Its child forms may have ended differently, so history shows no status. */
export const batchCard = (form: Fields, { list, count }: CardContext, status = 'ACTIVE'): CardContent => ({
  status: list === 'decided' ? '' : status,
  lines: [
    line('mobile.module.verify.batchcreatorname', nameOf(form, 'CreateEmpName', 'CreateEmpEnglishName')),
    line('mobile.module.common.formnumber', numberOf(form)),
    line('mobile.module.verify.batchformcount', String(count)),
  ],
});
