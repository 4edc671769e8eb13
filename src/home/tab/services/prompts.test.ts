import { resetTenant, resetUser, session } from '@/core/session';
import { keepNoticeRead, noticePrompt, type Prompt, phonePrompt, withPrompt } from './prompts';

afterEach(() => {
  resetTenant();
  resetUser();
});

test('what bars the way comes first, and nothing interrupts what is being read', () => {
  const kinds = (prompts: readonly Prompt[]) => prompts.map(({ kind }) => kind);
  const first: Prompt = { kind: 'announcements', list: [] };
  let prompts = withPrompt([], first);
  prompts = withPrompt(prompts, { kind: 'bindPhone' });
  prompts = withPrompt(prompts, { kind: 'announcements', list: [{ id: '1', type: '' }] });
  expect(prompts[0]).toBe(first);
  prompts = withPrompt(prompts, { kind: 'blockingNotice', notice: {} });
  expect(kinds(prompts)).toEqual(['blockingNotice', 'announcements', 'bindPhone']);
});

test('a notice that was confirmed stays away, one that closes the services does not', () => {
  const notice = { isDisplay: true, displayType: 1, announcementId: 'n1', contents: 'Hello' };
  expect(noticePrompt(notice)?.kind).toBe('oneTimeNotice');
  keepNoticeRead(notice);
  expect(noticePrompt(notice)).toBeUndefined();
  expect(noticePrompt({ ...notice, announcementId: 'n2' })?.kind).toBe('oneTimeNotice');
  expect(noticePrompt({ ...notice, displayType: 0 })?.kind).toBe('blockingNotice');
  expect(noticePrompt({ ...notice, displayType: undefined })).toBeUndefined();
  expect(noticePrompt({ ...notice, isDisplay: false })).toBeUndefined();
});

test('a phone number is asked for once, where the company wants one', () => {
  const signIn = (phoneNumber?: string) => {
    session.loginResponseData = {
      SessionId: '',
      UserID: '',
      PersonID: '',
      LoginName: '',
      userInfo: { phoneNumber },
    };
  };
  signIn('');
  expect(phonePrompt()).toBeUndefined();
  session.companyResponseData = { verEight: { showSingleLogin: 0 } };
  signIn();
  expect(phonePrompt()).toBeUndefined();
  signIn('');
  expect(phonePrompt()?.kind).toBe('bindPhone');
  expect(phonePrompt()).toBeUndefined();
  signIn('13800000001');
  expect(phonePrompt()).toBeUndefined();
});
