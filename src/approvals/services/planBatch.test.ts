/*
 * Checks how forms picked for one decision are divided into sign-off requests, and which are left
 * out because no request carries them. Every test signs in against a test back end first, since
 * the plan depends on the session's company and the person's rights. The plan is then compared as
 * plain data; nothing here sends it.
 */
import { FormTypeService } from '@/core/forms/formTypes';
import { session } from '@/core/session';
import type { FormItem } from '@/forms/common';
import { signIn, withBackEnd } from '@/testing';
import { type BatchPlan, planBatch } from './planBatch';

withBackEnd();

const [LEAVE, OVERTIME] = ['PROCESSLEAVEFORM', 'PROCESSOVERTIMEFORM'];
const form = (formType: string, WorkItemId: string, PriIdInfos?: string): FormItem => ({
  formType,
  formDetail: { WorkItemId, PriIdInfos },
});

async function as(name: string, company: string) {
  await signIn(name, company);
  await FormTypeService.getFormApproveAuth();
}

/**
 * Gives one entry for each chunk, and undefined where a chunk's body lacks the asked list, so the
 * result also shows the order of the two kinds of chunk.
 */
const idsIn = ({ chunks }: BatchPlan, list = 'SignFormInfosByOldWorkFlow') =>
  chunks.map(({ body }) =>
    (body[list] as { WorkItemId: string }[] | undefined)?.map((one) => one.WorkItemId),
  );

test('forms for which the action is not allowed are left out', async () => {
  const forms = [form(LEAVE, 'l'), form('RESIGNATION', 'r'), form(OVERTIME, 'o')];
  await as('manager', 'sandbox');
  const plan = planBatch(forms, 'refuse', ' no ');
  expect(plan.leftOut).toEqual([forms[1]]);
  const verdict = { Comment: 'no', SignType: 'F', OTParams: null };
  expect(plan.chunks[0]!.body.SignFormInfosByOldWorkFlow).toEqual([
    { ...verdict, WorkItemId: 'l', OTType: false, FormType: LEAVE },
    { ...verdict, WorkItemId: 'o', OTType: true, FormType: OVERTIME },
  ]);
  await as('director', 'sandbox');
  expect(planBatch(forms, 'refuse', 'no')).toEqual({ chunks: [], leftOut: forms });
});

test.each([
  ['10', [10, 10, 5]],
  [20, [20, 5]],
  [0, [10, 10, 5]],
  [undefined, [10, 10, 5]],
])('a chunk size of %j', async (size, lengths) => {
  await as('manager', 'sandbox');
  // Set after signing in, because planning reads the size from the session. Text such as '10'
  // counts as a number, while 0 or nothing falls back to 10, so 25 forms make 10, 10 and 5.
  session.companyResponseData!.verNine!.singleNumOfSubmit = size;
  const forms = Array.from({ length: 25 }, (_, nth) => form(LEAVE, `w${nth}`));
  expect(idsIn(planBatch(forms, 'agree', '')).map((ids) => ids?.length)).toEqual(lengths);
});

test('the older list sends the forms of both workflows', async () => {
  await as('manager', 'sandbox');
  // The two ids of l become two records, while the form named without has no PriIdInfos, so it
  // yields no record and is left out.
  const forms = [form(OVERTIME, 'o'), form(LEAVE, 'l', 'l1,l2'), form(LEAVE, 'without')];
  const plan = planBatch(forms, 'agree', '', true);
  expect(idsIn(plan, 'SignFormInfosByNewWorkFlow')).toEqual([['l1', 'l2'], undefined]);
  expect(idsIn(plan)).toEqual([undefined, ['o']]);
  expect(plan.leftOut).toEqual([forms[2]]);
});

test('without task levels, the older list sends one flat body', async () => {
  await as('manager', 'sandbox1');
  // Overtime goes by its PriIdInfos, o1,o2, but leave goes by its WorkItemId, l, even though it
  // has an l1 as well.
  const forms = [form(OVERTIME, 'o', 'o1,o2'), form('Others', 't'), form(LEAVE, 'l', 'l1'), form('X', 'x')];
  expect(planBatch(forms, 'reject', 'no', true).chunks).toMatchObject([
    { body: { WorkItemId: 't,x', WorkItemIdNewWorkflow: 'o1,o2,l', Comment: 'no', SignType: 'R' } },
  ]);
});
