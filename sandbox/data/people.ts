/*
 * Makes up the people of the sandbox: one list of accounts, repeated for each tenant. `everyone`
 * lays three things over one another: numbers worked out from the positions of tenant and account,
 * defaults for an ordinary employee, and the account's own values. Each call builds new records,
 * so setting a field on one person doesn't show in the next call's result.
 */
import { password } from '../wire/settings';
import { tenants } from './tenants';
import type { Text } from './text';

export interface Person {
  tenant: string;
  /**
   * The same in every tenant, so it identifies a person only together with `tenant`. The ids below
   * differ between tenants.
   */
  loginName: string;
  password: string;
  userId: string;
  personId: string;
  employeeId: string;
  name: Text;
  position: Text;
  /**
   * A key of `departments`, which has the name in both languages.
   */
  department: string;
  female: boolean;
  cardNumber: string;
  /** Without the area code; empty for a person who has not bound a phone. */
  phone: string;
  areaCode: string;
  email: string;
  manager: boolean;
  /**
   * Comes from the tenant, not from the account, unless an account sets it itself.
   */
  worksAtNight?: true;
  /** 0: the password has run out, 1: never changed since the account was made, 2: neither. */
  passwordChange: 0 | 1 | 2;
  /** Which phone may be used for punching; empty until the first login. */
  boundPhone: string;
  disabled?: boolean;
  /** The account's last day, "YYYY-MM-DD". */
  expiryDate?: string;
  photoUrl?: string;
}

/** On everybody's ID card. */
export const idCardNumber = '110101199003074514';

/** A phone that no login ever comes from. */
const someOtherPhone = 'the phone on record';

/**
 * The four fields that have no default in `everyone`; an account states others only where it
 * departs from the defaults.
 */
type Account = Partial<Person> & Pick<Person, 'loginName' | 'name' | 'position' | 'department'>;

/**
 * Each account stands for a situation at login or on screen, such as a first change of password,
 * another bound phone or a very long name. Positions go into the ids, so add new accounts at the
 * end: one put in between would renumber all that follow.
 */
const accounts: Account[] = [
  {
    loginName: 'employee',
    name: { en: 'Joy Lin', zh: '林悦' },
    position: { en: 'Store associate', zh: '门店店员' },
    department: 'D100',
    phone: '13800000001',
  },
  {
    loginName: 'manager',
    name: { en: 'Howard Chen', zh: '陈浩' },
    position: { en: 'Store manager', zh: '店长' },
    department: 'D100',
    phone: '13800000002',
    female: false,
    manager: true,
  },
  {
    loginName: 'firstchange',
    name: { en: 'Cindy Wang', zh: '王欣' },
    position: { en: 'Trainee', zh: '实习店员' },
    department: 'D200',
    phone: '13800000003',
    passwordChange: 1,
  },
  {
    loginName: 'otherphone',
    name: { en: 'Leo Zhao', zh: '赵磊' },
    position: { en: 'Warehouse clerk', zh: '仓库管理员' },
    department: 'D300',
    phone: '13800000004',
    female: false,
    boundPhone: someOtherPhone,
  },
  {
    loginName: 'nophone',
    name: { en: 'Kiki Sun', zh: '孙琪' },
    position: { en: 'Baker', zh: '烘焙师' },
    department: 'D200',
    phone: '',
  },
  {
    loginName: 'left',
    name: { en: 'Owen Wu', zh: '吴文' },
    position: { en: 'Former colleague', zh: '离职员工' },
    department: 'D200',
    phone: '13800000006',
    female: false,
    disabled: true,
  },
  {
    loginName: 'longname',
    name: {
      en: 'Maximiliana Konstantinopoulou-Featherstonehaugh',
      zh: '欧阳·阿依古丽·买买提·艾合买提江',
    },
    position: {
      en: 'Deputy regional coordinator for fresh produce and seasonal promotions',
      zh: '华东大区生鲜及季节性促销活动副协调员',
    },
    department: 'D300',
    phone: '13800000007',
  },
  {
    loginName: 'expired',
    name: { en: 'Grace Xu', zh: '徐静' },
    position: { en: 'Cashier', zh: '收银员' },
    department: 'D100',
    email: '',
    passwordChange: 0,
  },
  {
    loginName: 'director',
    name: { en: 'Diana Gao', zh: '高丹' },
    position: { en: 'Regional director', zh: '区域总监' },
    department: 'D300',
    phone: '91234567',
    areaCode: '65',
    manager: true,
    expiryDate: '2099-12-30',
  },
];

export const departments: Record<string, Text> = {
  D100: { en: 'Riverside store', zh: '滨江店' },
  D200: { en: 'Bakery', zh: '烘焙部' },
  D300: { en: 'Warehouse', zh: '仓储部' },
};

/** The same people work for every company, under numbers of their own. */
export const everyone = (): Person[] =>
  tenants.flatMap(({ code, worksAtNight }, company) =>
    accounts.map((account, at) => {
      // The first tenant's first account gets 1 * 1000 + 0 + 1 = 1001, hence `personId` '11001'
      // and `employeeId` 'M1001'; the second tenant's manager gets 2002. Numbers stay unique up to
      // 1000 accounts.
      const number = (company + 1) * 1000 + at + 1;
      // The account is spread last so that its values win: the manager's `female: false` replaces
      // the default true. Spread earlier, it would lose to the defaults.
      return {
        tenant: code,
        password,
        userId: `2${number}`,
        personId: `1${number}`,
        employeeId: `M${number}`,
        female: true,
        cardNumber: `0${number}`,
        areaCode: '86',
        email: `${account.loginName}@${code}.example`,
        manager: false,
        worksAtNight,
        passwordChange: 2,
        boundPhone: '',
        phone: '',
        ...account,
      };
    }),
  );
