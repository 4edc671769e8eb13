/*
 * The questions and answers behind the help centre. help.ts filters them into lists by type, finds
 * answers by id and draws its page from them, each time in the order written here.
 */
import type { Text } from '../data/text';

export interface Problem {
  /**
   * Must be unique: the app sends it back as questionId, and the first match supplies the answers.
   */
  id: string;
  /** 0: for everybody, 1: for managers, 2: for employees. */
  type: number;
  /**
   * Searches look at this text alone, in the language asked for, and not at the answers.
   */
  question: Text;
  /**
   * Each entry becomes a paragraph of its own. The list may be empty.
   */
  answers: Text[];
}

export const problems: Problem[] = [
  {
    id: 'Q1',
    type: 0,
    question: { en: 'I forgot my password', zh: '忘记密码怎么办' },
    answers: [
      {
        en: 'Tap “Forgot password” on the sign-in page and have a code sent to your phone.',
        zh: '在登录页点击“忘记密码”，通过手机验证码重置。',
      },
      {
        en: 'If your account has no phone number, ask your HR team.',
        zh: '如账号未绑定手机号，请联系人事。',
      },
    ],
  },
  {
    id: 'Q2',
    type: 0,
    question: { en: 'Can I punch without a network?', zh: '没有网络可以打卡吗' },
    answers: [
      {
        en: 'Yes. The punch waits on your phone and is sent when you are back online.',
        zh: '可以。打卡记录会保存在手机上，联网后自动提交。',
      },
    ],
  },
  {
    id: 'Q3',
    type: 1,
    question: { en: 'How do I approve several forms at once?', zh: '如何批量审批' },
    answers: [
      { en: 'Open Approvals, select the forms and tap Approve.', zh: '进入审批，选择表单后点击同意。' },
    ],
  },
  {
    id: 'Q4',
    type: 2,
    question: { en: 'I forgot to punch', zh: '忘记打卡怎么办' },
    answers: [
      {
        en: 'Open your attendance exceptions and hand in a correction for that day.',
        zh: '进入考勤异常，为当天提交申诉。',
      },
    ],
  },
  {
    id: 'Q5',
    type: 2,
    question: { en: 'Do R&D hours count as overtime?', zh: '研发工时算加班吗' },
    answers: [],
  },
];
