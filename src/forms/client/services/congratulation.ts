/*
 * Turns the back end's tree of subsidy types into choices for a form, checks the filled-in form
 * and sends it. A chosen sub type carries its ids and amounts with it from reading to sending, so
 * submitting needs no second look at the tree. The checks look at the form alone, while the
 * submission also waits for the employee record and for the ids of the attachments. Who applies is
 * taken from the session, not from the form.
 */
import { get } from '@/core/net';
import { UrlCatalog } from '@/core/net/catalogue';
import { beforeSending } from '@/core/outcome';
import { type Fields, readRows } from '@/core/read';
import { session } from '@/core/session';
import { knownRecord } from '@/login';
import { type Check, type Choice, need, sendToGateway } from '../../common/apply';
import type { Attachments } from '../../common/attachments';
import '@/forms/texts';
import '../texts';

/**
 * One occasion with what the request needs of its parent copied in, so that the form can hold it
 * without the SubsidyType around it.
 */
interface SubType {
  id: string;
  /**
   * Comes from the row's own pid. It is sent as eventTypeId, while id goes as eventTypeDetailId,
   * so the two must not be swapped.
   */
  typeId: string;
  name: string;
  typeName: string;
  /** The amounts go back as they came. */
  company: unknown;
  employee: unknown;
  prompt: string;
  hasGift: boolean;
}

export interface SubsidyType {
  name: string;
  subTypes: SubType[];
}

export interface Congratulation {
  /**
   * Stays undefined until an occasion is chosen; the check on typeId then refuses the form.
   */
  subType?: SubType;
  date: string;
  /**
   * No check asks for a gift. Without one, both its label and its id are sent as empty strings.
   */
  gift?: Choice;
  giftAddress: string;
  name: string;
  relation?: Choice;
  birthDate: string;
  files: Attachments;
}

/**
 * Serves both levels of the tree, since types and their children use the same field names.
 */
const isOffered = (row: Fields) => row.has('eventTypeName') && row.flag('isValid');

/**
 * Returning undefined leaves a row out, at either level. A type also goes when none of its
 * children is left, so each type in the result has at least one sub type to choose.
 */
export const readSubsidyTypes = (reply: unknown): SubsidyType[] =>
  readRows(reply, (type) => {
    const name = type.text('eventTypeName');
    // The children are read before the type itself is judged, because that decision needs their
    // number. hasGift takes both levels into account: a parent code 'Marriage' with a child code
    // '1' or '2' gives true, while 'Marriage' with '3', or another parent with '1', gives false.
    const subTypes = type.rows('children', (row) =>
      isOffered(row)
        ? {
            id: row.text('id'),
            typeId: row.text('pid'),
            name: row.text('eventTypeName'),
            typeName: name,
            company: row.wire.subsidyCompanyFund,
            employee: row.wire.subsidyEmployeeFund,
            prompt: row.text('prompt'),
            hasGift:
              type.text('eventTypeCode') === 'Marriage' && ['1', '2'].includes(row.text('eventTypeCode')),
          }
        : undefined,
    );
    return isOffered(type) && subTypes.length > 0 ? { name, subTypes } : undefined;
  });

/**
 * An empty list doesn't prove an empty reply: the types may have come without a child on offer.
 */
export const fetchSubsidyType = async () => readSubsidyTypes(await get(UrlCatalog.getFundType()));

/**
 * The order decides which message is shown first, so a wholly empty form that needs attachments
 * complains about those. A files.limit of 0 means that none are asked for, and the check passes
 * with no items. A name of blanks only counts as missing.
 */
export const congratulationChecks: Check<Congratulation>[] = [
  need(
    ({ files }) => files.limit === 0 || files.items.length > 0,
    'mobile.module.shorterworkhour.selectattachment',
  ),
  need((form) => form.subType?.typeId, 'mobile.module.congratulation.apply.fundtyperemind'),
  need((form) => form.date, 'mobile.module.congratulation.apply.funddateremind'),
  need((form) => form.name.trim(), 'mobile.module.congratulation.apply.nameremind'),
  need((form) => form.relation?.id, 'mobile.module.congratulation.apply.relationremind'),
  need((form) => form.birthDate, 'mobile.module.congratulation.apply.birthdateremind'),
];

/**
 * Splits off the sub type, whose fields go out under names of their own. The attachment ids are
 * awaited while the body is being built, so a failure there ends the submission before
 * sendToGateway is called.
 */
export async function submitCongratulation({ subType, ...form }: Congratulation) {
  // Must stay first: if it rejects, neither the attachments nor the gateway are touched.
  await beforeSending(knownRecord('employee'));
  // Read after the wait above, so that changes made to the session meanwhile are seen. Missing
  // user data turns into empty strings below.
  const user = session.loginResponseData?.userInfo;
  return sendToGateway(UrlCatalog.applyCongratulation(), {
    eventTypeId: subType?.typeId,
    eventTypeDetailId: subType?.id,
    subsidyCompanyFund: subType?.company,
    subsidyEmployeeFund: subType?.employee,
    gift: form.gift?.label ?? '',
    giftLocation: form.giftAddress,
    dateEvent: form.date,
    appliedPersonName: form.name,
    relationshipId: form.relation?.id,
    registrationNumber: '',
    requestBirthDate: form.birthDate,
    files: await form.files.ids(),
    id: '',
    GiftId: form.gift?.id ?? '',
    displayName: user?.EmpName ?? '',
    employeeId: user?.EmpID ?? '',
    unitName: user?.DeptName ?? '',
    unitId: user?.DeptId ?? '',
    jobName: user?.Position ?? '',
  });
}
