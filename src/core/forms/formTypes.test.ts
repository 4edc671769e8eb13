/*
 * Checks the service that loads form types, leave types and approval rights, with `get` replaced
 * so that each test decides what is answered and when. The first tests are about answers that come
 * late, out of order or not at all. The service is one shared object, so what one test loads is
 * still there for the next, and their order matters.
 */
import { emit } from '@/core/events';
import { get } from '@/core/net';
import { resetUser } from '@/core/session';
import { FormConsts } from './FormConsts';
import { FormTypeService } from './formTypes';

// Only `get` is replaced; the rest of the module stays real.
jest.mock('@/core/net', () => ({ ...jest.requireActual('@/core/net'), get: jest.fn() }));

/** Answers each request by hand, in any order. */
function holdAnswers(): ((answer: unknown) => void)[] {
  const answers: ((answer: unknown) => void)[] = [];
  // Each request adds its resolver in the order of the calls, so an index in `answers` stands for
  // one request.
  jest.mocked(get).mockImplementation(() => new Promise((resolve) => answers.push(resolve as () => void)));
  return answers;
}

const named = (Description: string) => [{ Type: FormConsts.FORMTYPE_PROCESSLEAVEFORM, Description }];
const shown = () => FormTypeService.getTypes().map(({ Description }) => Description);

test('the names asked for last stay, whatever answer comes last', async () => {
  const answers = holdAnswers();
  const loads = [FormTypeService.sendRequestFormTypes(), FormTypeService.sendRequestFormTypes()];
  // Lets both loads get as far as their requests. Each sends two: 0 and 1 belong to the first
  // load, 2 and 3 to the second.
  await new Promise(setImmediate);
  for (const at of [2, 3]) answers[at]!(named('请假'));
  await loads[1];
  // The older load is answered last and must not overwrite the newer names.
  for (const at of [0, 1]) answers[at]!(named('Leave'));
  await loads[0];
  expect(shown()).toEqual(['请假']);
});

test('an answer for the last user never reaches the next one', async () => {
  const answers = holdAnswers();
  const load = FormTypeService.sendRequestFormTypes();
  await new Promise(setImmediate);
  // The user changes while the requests are under way, so their answers must be dropped.
  resetUser();
  for (const answer of answers) answer(named('Leave'));
  await load;
  expect(shown()).toEqual([]);
});

test('a failed load keeps the old lists and still reports back', async () => {
  jest.mocked(get).mockResolvedValue(named('Leave'));
  await FormTypeService.sendRequestFormTypes();
  jest.mocked(get).mockRejectedValue(new Error());
  const done = jest.fn();
  // The load must resolve although its requests fail; a rejection would end the test here.
  await FormTypeService.sendRequestFormTypes(done);
  expect(done).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(['Leave']);
});

test('the names of leave types follow the language', async () => {
  jest.mocked(get).mockResolvedValue({ leaveApplyTypes: [{ Id: '1', Name: 'Annual leave' }] });
  resetUser();
  await FormTypeService.requestOverTimeTypeAndLeaveApplyType();
  jest.mocked(get).mockResolvedValue({ leaveApplyTypes: [{ Id: '1', Name: '年假' }] });
  emit('changeLanguage', 'ZH-CN');
  // `emit` returns nothing to wait for, so this gives the reload it set off time to finish.
  await new Promise(setImmediate);
  expect(FormTypeService.getLeaveTypeByLeaveId('1')).toBe('年假');
});

test('approvers do what they were granted, and refuse nothing without a right to', async () => {
  const {
    FORMTYPE_PROCESSLEAVEFORM,
    FORMTYPE_processTravelForm,
    FORMTYPE_PROCESSOVERTIMEFORM,
    FORMTYPE_CONTRACT,
  } = FormConsts;
  // The letters of the actions that a batch doesn't skip; an empty result means that all three are
  // skipped.
  const allowed = (formType: string) =>
    (['A', 'R', 'F'] as const)
      .filter((action) => !FormTypeService.isSkippedInBatch(formType, action))
      .join('');
  // Holds only while no rights have been loaded, so no earlier test may load any.
  expect(allowed(FORMTYPE_PROCESSLEAVEFORM)).toBe('');

  jest.mocked(get).mockResolvedValue(['900110030001001', '900110030001003', '900110030002002']);
  // The same three codes must open different actions for different form types.
  await FormTypeService.getFormApproveAuth();
  expect(allowed(FORMTYPE_PROCESSLEAVEFORM)).toBe('AF');
  expect(allowed(FORMTYPE_processTravelForm)).toBe('AF');
  expect(allowed(FormConsts.FORMTYPE_PROCESSBUSINESSTRAVELFORM)).toBe('AF');
  expect(allowed(FORMTYPE_PROCESSOVERTIMEFORM)).toBe('R');
  expect(allowed(FORMTYPE_CONTRACT)).toBe('AR');
  expect(FormTypeService.isShowBatchRefuse()).toBe(true);
});

test.each([
  [[], true],
  [null, false],
  [{ codes: ['900110030001001'] }, false],
  [[{ code: '900110030001001' }], false],
  ['900110030001001', false],
])('%j as the answer about the rights is one: %s', async (answer, isOne) => {
  // Starts from a known right to agree, so that it shows whether the second answer replaced it.
  jest.mocked(get).mockResolvedValue(['900110030001001']);
  await FormTypeService.getFormApproveAuth();
  jest.mocked(get).mockResolvedValue(answer);
  // Turns a rejection into false, so the test can go on to look at the rights.
  const isTaken = await FormTypeService.getFormApproveAuth().then(
    () => true,
    () => false,
  );
  const mayAgree = !FormTypeService.isSkippedInBatch(FormConsts.FORMTYPE_PROCESSLEAVEFORM, 'A');
  // An empty list is a proper answer and takes the right away. Anything that isn't a list of
  // strings is refused, and the right from before stays.
  expect([isTaken, mayAgree]).toEqual([isOne, !isOne]);
});
