/*
 * Answers which form, leave and overtime types there are, named in the caller's language, and what
 * the person may sign. Form types come from the registry that `defineKind` fills, so a kind is
 * listed only once its module has been loaded.
 */
import type { Text } from '../data/text';
import { leaveTypes } from '../leave/types';
import { overtimeTypes } from '../overtime/rules';
import type { Endpoints, SignedInCall } from '../wire/endpoint';
import { allKinds, type FormKind } from './kind';
import { rightsOf } from './settings';

/** The everyday ones come first. */
const first = ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM', 'ExceptionHandlingprocess', 'PROCESSCANCELFORM'];
/**
 * Types in `first` rank 0 to 3, other kinds 4 and HR forms 5. Sorting is stable, so equal ranks
 * keep the order of `allKinds`.
 */
const rank = ({ type, isHr }: FormKind) =>
  first.includes(type) ? first.indexOf(type) : first.length + (isHr ? 1 : 0);

const types = ({ language }: SignedInCall) =>
  allKinds()
    .filter(({ isTodo }) => !isTodo)
    .sort((a, b) => rank(a) - rank(b))
    .map(({ type, code = type, name }) => ({ Type: code, Description: name[language] }));

const named = (list: readonly { id: string; name: Text }[], { language }: SignedInCall) =>
  list.map(({ id, name }) => ({ Id: id, Name: name[language] }));

export const formTypes: Endpoints<SignedInCall> = {
  'GET /interfacecloud/api/v2/form/getUserAuthorizedForms': types,
  'GET /interfacecloud/api/v1/form/getUserAuthorizedFormsForApply': types,
  'GET /workforce/Other/GetNewAccrualClassNameParaInfo': (call) => ({
    leaveApplyTypes: named(leaveTypes, call),
    overTimeTypes: named(overtimeTypes, call),
  }),
  'GET /workforce/History/getFormApproveAuthByFormType': ({ person }) => rightsOf(person),
};
