/*
 * Holds the agreements that users are shown, one common to all and a list for the company, and
 * gives them out in one language under the app's field names. Both exports pass their list through
 * `item`, so the entries have the same shape.
 */
import type { Language, Text } from './text';

interface Agreement {
  /**
   * Sent apart from `code`: the two are equal for the common agreement but differ for the
   * company's.
   */
  type: string;
  code: string;
  name: Text;
  content: Text;
}

const common: Agreement = {
  type: 'appZarn',
  code: 'appZarn',
  name: { en: 'Privacy policy', zh: '隐私政策' },
  content: {
    en: '<h2>Privacy policy</h2><p>The app uses your position, camera and phone information only to record your attendance, and only while you punch.</p><p>Your company decides how long the records are kept. You may ask your HR department for a copy at any time.</p>',
    zh: '<h2>隐私政策</h2><p>本应用仅在您打卡时使用位置、相机和手机信息，且仅用于记录考勤。</p><p>记录的保存期限由您所在的公司决定。您可以随时向人力资源部门索取副本。</p>',
  },
};

/**
 * The order here becomes the sequence that is sent.
 */
const ofCompany: Agreement[] = [
  {
    type: 'storeAttendance',
    code: 'ATTENDANCE',
    name: { en: 'Attendance data', zh: '考勤数据说明' },
    content: {
      en: '<h2>Attendance data</h2><p>Punches, schedules and leave are shared with payroll on the first day of each month.</p>',
      zh: '<h2>考勤数据说明</h2><p>打卡、排班和请假数据将于每月第一天提供给薪资部门。</p>',
    },
  },
  {
    type: 'storePhotos',
    code: 'PHOTOS',
    name: { en: 'Punch photos', zh: '打卡照片说明' },
    content: {
      en: '<h2>Punch photos</h2><p>Photos taken with a punch are seen by your manager only and deleted after 60 days.</p>',
      zh: '<h2>打卡照片说明</h2><p>打卡时拍摄的照片仅供您的主管查看，并在60天后删除。</p>',
    },
  },
];

/**
 * Takes the language first and returns the function for `map`, which supplies the index. Sequences
 * are text and start at '1'.
 */
const item = (language: Language) => (agreement: Agreement, at: number) => ({
  protocolType: agreement.type,
  protocolName: agreement.name[language],
  protocolCode: agreement.code,
  protocolSequence: String(at + 1),
  protocolVersion: '1.0',
  protocolContent: agreement.content[language],
});

/**
 * Wrapped in a list so that it is numbered and returned like the others.
 */
export const commonAgreements = (language: Language) => [common].map(item(language));
export const companyAgreements = (language: Language) => ofCompany.map(item(language));
