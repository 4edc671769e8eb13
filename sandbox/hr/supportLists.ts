/*
 * Answers the lookups behind lending staff to another unit: whom to lend, to which unit, for which
 * type of support and with which extra fields. People come from the schedule's staff, topped up
 * with invented seasonal workers when the scenario asks for more, and then pass through search and
 * paging. Units, types and fields are filtered or mapped straight from constant lists. Texts are
 * put into the call's language only in the final mapping, and bad paging or a wrong authority id
 * throws an Intruder.
 */
import { configurationOf } from '../data/tenants';
import { type CustomField, customFieldRecord } from '../leave/customFields';
import { type Member, staffOf, units } from '../schedule/staff';
import { fields, type SignedInCall } from '../wire/endpoint';
import { Intruder } from '../wire/gate';

declare module '../scenarios' {
  interface Scenario {
    /** So many people can be lent to another unit. */
    supportStaff?: number;
  }
}

/**
 * Just these four fields, so that a seasonal worker can be made up without the rest of a Member.
 */
export type Helper = Pick<Member, 'personId' | 'employeeId' | 'name' | 'department'>;

export const supportTypes = [
  { id: 'peak', name: { en: 'Busy days', zh: '高峰支援' } },
  { id: 'stocktaking', name: { en: 'Stocktaking', zh: '盘点支援' } },
  { id: 'opening', name: { en: 'Opening of a store', zh: '新店开业' } },
];

/**
 * The options of "task" point through `under` to option ids of "area": till and shelves belong to
 * floor, goods to back. An id renamed in one list has to be renamed in the other.
 */
const supportFields: CustomField[] = [
  { key: 'distance', type: '1', title: { en: 'Distance in km', zh: '路程（公里）' } },
  {
    key: 'area',
    type: '6',
    title: { en: 'Area', zh: '区域' },
    isRequired: true,
    options: [
      { id: 'floor', label: { en: 'Shop floor', zh: '卖场' } },
      { id: 'back', label: { en: 'Back rooms', zh: '后场' } },
    ],
  },
  {
    key: 'task',
    type: '6',
    title: { en: 'Task', zh: '工作内容' },
    isRequired: true,
    parent: 'area',
    options: [
      { id: 'till', label: { en: 'Till', zh: '收银' }, under: 'floor' },
      { id: 'shelves', label: { en: 'Shelves', zh: '理货' }, under: 'floor' },
      { id: 'goods', label: { en: 'Incoming goods', zh: '收货' }, under: 'back' },
    ],
  },
  {
    key: 'consent',
    type: '8',
    title: { en: 'Consent', zh: '员工确认' },
    remark: { en: 'The employee has been asked.', zh: '已征得员工本人同意。' },
    isRequired: true,
  },
];

/** Only the newer attendance service knows of a company's own fields. */
export function supportFieldsOf({ tenant, origin }: SignedInCall): CustomField[] {
  // The switch lies at originConfig.useJavaAttendance.configEnable. The result is the shared array
  // itself, so callers must not change it.
  const { useJavaAttendance } = fields(configurationOf(tenant, origin).originConfig);
  return fields(useJavaAttendance).configEnable ? supportFields : [];
}

export function helpersOf(call: SignedInCall): Helper[] {
  const staff = staffOf(call);
  // With supportStaff 30 and 12 people on the staff, 18 are added, T10001 to T10018. A number that
  // is unset or below the size of the staff adds nobody and takes nobody away.
  const missing = Math.max(0, (call.state.scenario.supportStaff ?? 0) - staff.length);
  const seasonal = Array.from({ length: missing }, (_, at) => ({
    personId: `9${at}`,
    employeeId: `T${10_001 + at}`,
    name: { en: `Seasonal ${at + 1}`, zh: `季节工${at + 1}` },
    department: 'D900',
  }));
  return [...staff, ...seasonal];
}

export const unitOf = (id: unknown) => units.find((unit) => unit.id === id);

const holds = (texts: string[], word: string) =>
  texts.some((text) => text.toLowerCase().includes(word.toLowerCase()));

/** A name is found in either language, so a hit need not show the text that was typed. */
export function listPersons(call: SignedInCall) {
  const { query, language } = call;
  const [page, size] = [Number(query.pageNum), Number(query.pageSize)];
  // Written as a negated "and" because a missing or non-numeric parameter becomes NaN, which fails
  // each comparison and so ends up here too.
  if (!(page >= 1 && size >= 1)) throw new Intruder('"pageNum" and "pageSize" count from 1');
  const found = helpersOf(call).filter(({ name, employeeId }) =>
    holds([name.en, name.zh, employeeId], query.search ?? ''),
  );
  // Page 2 of size 20 takes the hits 20 to 39, counted from 0. The total below counts the hits
  // before this cut, and a page past the end has no data but the same total.
  const data = found.slice((page - 1) * size, page * size).map((helper) => ({
    personId: helper.personId,
    employeeId: helper.employeeId,
    trueName: helper.name[language],
    unitId: helper.department,
    unitName: unitOf(helper.department)?.name[language],
    imageValue: '',
  }));
  return { data, page: { total: found.length } };
}

export function listUnits({ query: { searchValue, unitId = '', authOrityID }, language }: SignedInCall) {
  if (authOrityID !== '5') throw new Intruder('"authOrityID" of a support is 5');
  // A search goes through units at all levels and ignores unitId; without one, just the direct
  // children of unitId are listed. Unlike persons, units are found by name in the call's language
  // alone.
  const found = units.filter(({ id, name, parent }) =>
    searchValue ? holds([id, name[language]], searchValue) : parent === unitId,
  );
  return { list: found.map(({ id, name }) => ({ unitId: id, unitCode: id, unitName: name[language] })) };
}

export const listTypes = ({ language }: SignedInCall) =>
  supportTypes.map(({ id, name }) => ({ itemId: id, itemValue: name[language] }));

export const listCustomFields = (call: SignedInCall) =>
  supportFieldsOf(call).map((field) => customFieldRecord(field, call.language));
