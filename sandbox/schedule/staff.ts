/*
 * Keeps the list of people whom each company can schedule: the accounts of the state, followed by
 * made-up colleagues. The list is built on the first question about a company and then kept with
 * the state, so that later calls find the same people under the same ids. Looking up a person or a
 * unit goes through that list. A wrapper for endpoints puts the check for a manager in front of
 * their handlers.
 */
import { departments } from '../data/people';
import type { Text } from '../data/text';
import { addDays } from '../data/times';
import { shareOfState } from '../state';
import { type Endpoints, refuse, type SignedInCall } from '../wire/endpoint';
import type { Worker } from './roster';

export interface Unit {
  id: string;
  name: Text;
  /**
   * The id of the unit above it, empty at the top: D200 lies in D100, which lies in R1.
   */
  parent: string;
}

export const units: Unit[] = [
  { id: 'R1', name: { en: 'East region', zh: '华东大区' }, parent: '' },
  { id: 'R2', name: { en: 'Logistics', zh: '物流事业部' }, parent: '' },
  { id: 'R3', name: { en: 'R&D', zh: '研发部' }, parent: '' },
  { id: 'D100', name: departments.D100!, parent: 'R1' },
  { id: 'S07', name: { en: 'Lakeside store', zh: '湖畔店' }, parent: 'R1' },
  { id: 'D200', name: departments.D200!, parent: 'D100' },
  { id: 'D300', name: departments.D300!, parent: 'R2' },
  { id: 'D900', name: { en: 'Distribution centre', zh: '配送中心' }, parent: 'R2' },
];

/** Somebody on a unit's schedule. Dates are "YYYY-MM-DD". */
export interface Member extends Worker {
  employeeId: string;
  name: Text;
  department: string;
  joined?: string;
  leaves?: string;
  /** Helps out in another unit on these days. */
  lent?: { unit: string; from: string; to: string };
  /** Who has locked a day's shift, by date. */
  locks?: Record<string, string>;
}

type Caller = Pick<SignedInCall, 'state' | 'tenant'>;

const surnames =
  'Bian 卞 Cai 蔡 Dong 董 Fan 范 Guo 郭 Han 韩 Hu 胡 Jiang 蒋 Kong 孔 Lei 雷 Meng 孟 Pan 潘 Qin 秦 Ren 任 Shi 石 Tan 谭 Wei 魏 Xie 谢 Yu 余 Zou 邹';
const givenNames =
  'Anna 安 Bo 波 Chloe 晨 Dan 丹 Emma 恩 Fay 菲 Gary 刚 Helen 红 Ian 毅 Jane 静 Kevin 凯 Lucy 璐 Max 明 Nora 娜 Owen 文 Peggy 佩 Ray 瑞 Sue 素 Ted 泰 Una 雨 Vera 薇 Will 威 Xenia 夏 Yan 妍 Zoe 卓';

/**
 * The expression takes two words at a time, so the lists must strictly alternate between a Latin
 * and a Chinese name: "Bian 卞 Cai 蔡" gives two names.
 */
const pairsOf = (names: string): Text[] =>
  [...names.matchAll(/(\S+) (\S+)/g)].map(([, en, zh]) => ({ en: en!, zh: zh! }));
const [surnameList, givenList] = [pairsOf(surnames), pairsOf(givenNames)];

/** Another one for each of 500 people. */
function nameOf(at: number): Text {
  const given = givenList[at % givenList.length]!;
  const round = Math.floor(at / givenList.length);
  // The surname moves on by one with each round through the 25 given names. Number 2 is Chloe
  // Dong; number 27 is Chloe again, but in round 1, so she gets surname 3 and is Chloe Fan. With
  // 20 surnames, the names repeat from number 500 on.
  const surname = surnameList[((at % givenList.length) + round) % surnameList.length]!;
  return { en: `${given.en} ${surname.en}`, zh: surname.zh + given.zh };
}

function hire({ state, tenant }: Caller): Member[] {
  const accounts = state.people.filter((person) => person.tenant === tenant.code && !person.disabled);
  const day = (ahead: number) => addDays(state.startedOn, ahead);
  const manager = accounts.find((person) => person.manager)?.personId ?? '';
  const others: (Partial<Member> & Pick<Member, 'name' | 'department'>)[] = [
    { name: { en: 'Mia Zhou', zh: '周敏' }, department: 'D100' },
    { name: { en: 'Ben Gao', zh: '高斌' }, department: 'D100', locks: { [day(0)]: 'HR', [day(1)]: manager } },
    { name: { en: 'Nina He', zh: '何宁' }, department: 'D100', joined: day(0) },
    { name: { en: 'Tom Ma', zh: '马涛' }, department: 'D100', leaves: day(1) },
    {
      name: { en: 'Ivy Luo', zh: '罗艺' },
      department: 'D100',
      lent: { unit: 'S07', from: day(-1), to: day(1) },
    },
    {
      name: { en: 'Sam Tang', zh: '唐森' },
      department: 'S07',
      lent: { unit: 'D100', from: day(0), to: day(4) },
    },
    { name: { en: 'Lily Deng', zh: '邓丽' }, department: 'S07', isOnCall: true },
    ...Array.from({ length: 500 }, (_, at) => ({
      name: nameOf(at),
      department: 'D900',
    })),
  ];
  const numbered = others.map((other, at) => {
    // Counts up from 100 above the manager's number; without a manager, from 100.
    const number = Number(manager.slice(1)) + 100 + at;
    // The offset lets neighbours start one day apart in the rotation: on the first day, the first
    // colleague has its second entry, the split shift. What an entry sets itself comes last and
    // wins over these defaults.
    return { personId: `5${number}`, employeeId: `M${number}`, manager: false, offset: at + 1, ...other };
  });
  return [...accounts, ...numbered];
}

const companies = shareOfState(() => new Map<string, Member[]>());

/** Those with an account, and their colleagues without one. */
export function staffOf(call: Caller): Member[] {
  const known = companies(call.state);
  // Hired once per company: somebody whose account is disabled later stays in the list.
  const staff = known.get(call.tenant.code) ?? hire(call);
  known.set(call.tenant.code, staff);
  return staff;
}

/**
 * The id may come straight from a request: a value of another type matches nobody and ends in the
 * refusal.
 */
export const memberOf = (call: Caller, personId: unknown): Member =>
  staffOf(call).find((member) => member.personId === personId) ??
  refuse('No such employee.', '该员工不存在。');

/**
 * Somebody lent out is in both units, whatever the date: Ivy Luo is in D100 and in S07. Units
 * below this one are not included.
 */
export const membersOf = (call: Caller, unitId: string) =>
  staffOf(call).filter(({ department, lent }) => department === unitId || lent?.unit === unitId);

export function checkManager({ person }: SignedInCall): void {
  if (!person.manager) refuse('Only managers may do this.', '仅管理者可进行此操作。');
}

export const forManagers = (endpoints: Endpoints<SignedInCall>): Endpoints<SignedInCall> =>
  Object.fromEntries(
    Object.entries(endpoints).map(([key, handle]) => [
      key,
      (call: SignedInCall) => {
        // Must come first, so that a refused call has changed nothing.
        checkManager(call);
        return handle(call);
      },
    ]),
  );
