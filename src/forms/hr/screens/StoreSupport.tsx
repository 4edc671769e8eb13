/*
 * Builds the application for lending a person to another unit. Settings decide which rows there
 * are, so the table is assembled when the screen first renders, inside `withRecord`, and not at
 * import. The person and the unit are picked on pages of their own, whose callbacks write into the
 * form. Custom fields arrive later, and a flag in the form tells that they are still awaited.
 */
import { useMemo } from 'react';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import { withRecord } from '@/login/withRecord';
import { type Application, ApplyScreen, type Form, rowsFor } from '../../common/apply';
import { noCustomFields } from '../../common/custom';
import { LateValues } from '../components/LateValues';
import { StoreSupportService, unitTitle } from '../services/StoreSupportService';
import {
  hasCustomFields,
  isSupportComplete,
  needsType,
  showsHours,
  showsType,
  storeSupportChecks,
  submitStoreSupport,
  type StoreSupport as Values,
  withDatesInOrder,
} from '../services/storeSupport';
import { hoursRow } from '../services/supportHours';
import '../texts';

/**
 * Clears `awaitsCustomFields` on success and on failure alike. If a failure left it set, the form
 * would go on counting as waiting for fields that no longer come.
 */
const CustomFieldsLoader = ({ form }: { form: Form<Values> }) => (
  <LateValues
    failed={t('mobile.hr.nocustomfields')}
    form={form}
    load={async (tag) => ({
      custom: await StoreSupportService.getCustomFields(tag),
      awaitsCustomFields: false,
    })}
    onFailure={() => form.set({ awaitsCustomFields: false })}
  />
);

const row = rowsFor<Values>();
const required = true;

/**
 * Only the first row can be pressed. The name and the unit are read from the same `person`, so one
 * choice fills all three.
 */
const personRows = [
  row.value({
    title: 'mobile.module.storesupport.employeeid',
    placeholder: 'mobile.module.storesupport.choseemployeeid',
    required,
    value: ({ person }) => person?.employeeId ?? '',
    onPress: (form) =>
      NavigationService.goToRouterName('SupportPersonView', {
        // Stores the person as a whole, so that number, name and unit cannot come from two
        // different choices.
        personListCallBack: (person) => form.set({ person }),
      }),
  }),
  row.value({ title: 'mobile.consts.myforms.name', value: ({ person }) => person?.trueName ?? '' }),
  row.value({
    title: 'mobile.module.storesupport.belongorganization',
    value: ({ person }) => person?.unitName ?? '',
  }),
];

const loanRows = [
  row.value({
    title: 'mobile.module.storesupport.supportorganization',
    placeholder: 'mobile.module.storesupport.chosedepartment',
    required,
    // Empty until a unit is chosen, since `unitTitle` needs one.
    value: ({ unit }) => (unit ? unitTitle(unit) : ''),
    onPress: (form) =>
      NavigationService.goToRouterName('PersonalDepartment', {
        departmentCallBack: (unit) => form.set({ unit }),
      }),
  }),
  row.date('startDate', { title: 'mobile.module.common.startdate', required }),
  row.date('endDate', { title: 'mobile.module.common.enddate', required }),
];

/**
 * `needsType` decides whether a type is required, apart from `showsType`, which decides whether
 * the row is in the table at all.
 */
const typeRow = row.option('type', {
  title: 'mobile.module.storesupport.supporttype',
  placeholder: 'mobile.module.storesupport.select.supporttype',
  required: needsType,
  load: StoreSupportService.getTypes,
});

/**
 * The loader is present under the same condition that sets `awaitsCustomFields` at the start. The
 * two must stay together: with the flag set and no loader, nothing here would clear it.
 */
const closingBlocks = [
  row.own(CustomFieldsLoader, { when: hasCustomFields }),
  [row.custom('custom')],
  [
    row.area('remark', {
      title: 'mobile.module.common.remark',
      placeholder: 'mobile.module.leaveapply.leaveapplyreasondefaultmust',
      required,
      maxLength: 40,
    }),
  ],
];

/**
 * Stays in the table and is hidden by `when`, which is enough for a row without a list to load.
 */
const hours = row.text('hours', { ...hoursRow, when: showsHours });

const title = 'mobile.module.home.functions.s010340';

/** A table's lists are all asked for, so a company without types gets a table without their row. */
const storeSupport = (): Application<Values> => ({
  title,
  // `person`, `unit` and `type` are left out, so they are undefined until chosen and the rows
  // above have to allow for that.
  start: () => ({
    startDate: '',
    endDate: '',
    hours: '',
    custom: noCustomFields,
    awaitsCustomFields: hasCustomFields(),
    remark: '',
  }),
  blocks: [personRows, [...loanRows, ...(showsType() ? [typeRow] : []), hours], ...closingBlocks],
  change: withDatesInOrder,
  isComplete: isSupportComplete,
  checks: storeSupportChecks,
  send: submitStoreSupport,
  success: 'mobile.module.myinfonew.savesucces',
});

function StoreSupport({ navigation, route }: ScreenProps<'StoreSupport'>) {
  // The empty dependency list keeps one application for as long as the screen is mounted. A later
  // change of the settings therefore does not alter which rows the table holds.
  const application = useMemo(storeSupport, []);
  return (
    <ApplyScreen application={application} navigation={navigation} skin={route.params?.skin ?? 'older'} />
  );
}

/**
 * The title is passed as a function, so it is translated when asked for and not at import.
 */
export default withRecord('parameters', () => t(title), StoreSupport);
