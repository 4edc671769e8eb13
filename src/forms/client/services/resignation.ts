/*
 * Checks a resignation and sends it as one request. The date and the reason are required, while
 * phone and bank account may stay empty but must have the right form if given. Further personal
 * fields of the request are sent blank.
 */
import { UrlCatalog } from '@/core/net/catalogue';
import { type Check, type Choice, need, type Phone, phoneText, sendToGateway } from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '../texts';

export interface Resignation {
  resignDate: string;
  /**
   * Holds the account's number, despite its name: the check allows digits only.
   */
  accountName: string;
  bankName: string;
  resignReason?: Choice;
  remark: string;
  contact: string;
  phone: Phone;
  files: Attachments;
}

/**
 * Both patterns accept an empty text. The phone number is trimmed first and may not begin with 0,
 * so '123' passes and '0123' fails. The account isn't trimmed, so '12 34' and even a trailing
 * blank are refused.
 */
export const resignationChecks: Check<Resignation>[] = [
  need((form) => form.resignDate, 'mobile.module.employeeResign.resignDateAlert'),
  need((form) => form.resignReason, 'mobile.module.employeeResign.resignReasonAlert'),
  need((form) => /^([1-9]\d*)?$/.test(form.phone.number.trim()), 'mobile.module.forgetpsd.verify.phone'),
  need((form) => /^\d*$/.test(form.accountName), 'mobile.module.employeeResign.checkaccount'),
];

/**
 * Trims the remark and the contact, and sends the reason by id only. The attachments get their ids
 * before the request goes out; if that fails, nothing is sent.
 */
export const submitResignApply = async (form: Resignation) =>
  sendToGateway(UrlCatalog.submitResignApply(), {
    reason: form.resignReason?.id,
    resignationDate: form.resignDate,
    remark: form.remark.trim(),
    linkName: form.contact.trim(),
    telePhone: phoneText(form.phone),
    files: await form.files.ids(),
    accountName: form.accountName,
    bankName: form.bankName,
    id: '',
    displayName: '',
    employeeId: '',
    unitId: '',
    unitName: '',
    jobId: '',
    jobName: '',
    birthDate: '',
    hireDate: '',
  });
