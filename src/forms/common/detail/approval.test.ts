/*
 * Checks that two wire formats, a flat approval list and a nested workflow history, end up in the
 * same Approval shape. Small builders make the wire objects, the two readers turn them into stages
 * and faces, and waitingApprover is asked who still has an open task. People are single letters
 * that serve as name and id alike, so a whole stage reads as a short string such as 'AC'.
 */
import { fieldsOf } from '@/core/read';
import { type Approval, waitingApprover } from './approval';
import { readApprovalList } from './readApprovalList';
import { readProcessHistory } from './readProcessHistory';

const names = ({ stages }: Approval) =>
  stages.map(({ approvers }) => approvers.map(({ name }) => name).join(''));
const faces = (approval: Approval) => approval.faces.map(({ name }) => name).join('');

describe('an approval list', () => {
  const list = (...records: [string, unknown, string, string?][]) =>
    readApprovalList(
      fieldsOf({
        ApprovalInfoList: records.map(([name, TaskLevel, FlowStatusCode, FlowStatus]) => ({
          Approver: name,
          PersonId: name,
          TaskLevel,
          FlowStatusCode,
          FlowStatus,
        })),
      }),
    );

  test('has its levels in the order of their first record', () => {
    // Level 2 comes first because A does, and C joins A there. The text '1' is a level apart from
    // the number 1, so D doesn't join B.
    expect(names(list(['A', 2, ''], ['B', 1, ''], ['C', 2, ''], ['D', '1', '']))).toEqual(['AC', 'B', 'D']);
  });

  // The word counts only where the code is empty: 'Complete' beside '审批中' doesn't wait.
  test.each([
    ['Under Approval', '', true],
    ['duringApprove', '', true],
    ['', '审批中', true],
    ['Complete', '审批中', false],
    ['Pending for review', '', false],
  ])('waits with the code "%s" and the word "%s": %s', (code, word, waits) => {
    expect(waitingApprover(list(['A', 1, code, word]), 'A') !== undefined).toBe(waits);
  });

  // A waiting level gives the faces, here A. If none waits, the last level does, and a cancelled
  // level goes before a waiting one.
  test.each([
    ['Complete', 'Complete', 'BC'],
    ['Under Approval', 'Pending for review', 'A'],
    ['Under Approval', 'Cancel', 'BC'],
  ])('with "%s", then "%s", shows the faces %s', (first, second, shown) => {
    expect(faces(list(['A', 1, first], ['B', 2, second], ['C', 2, second]))).toBe(shown);
  });
});

describe('a workflow history', () => {
  const entry = (name: string, state: string, more = {}) => ({
    personId: name,
    personName: name,
    approveStatus: `workflow.approve-history.${state}`,
    ...more,
  });
  const history = (...nodes: [string, ...object[]][]) =>
    readProcessHistory(
      fieldsOf({
        ProcessHistory: {
          approveHistory: nodes.map(([nodeStatus, ...approveDetail]) => ({ nodeStatus, approveDetail })),
        },
      }),
    );

  // A handed the task to B, and B to C. The last link counts only with an approveDetail of null;
  // without that key the stage stops at 'AB' and nobody waits under C.
  test.each([
    [{ approveDetail: null }, 'ABC', true],
    [{}, 'AB', false],
  ])('whose chain of transfers ends with %j shows %s', (end, shown, waits) => {
    const c = entry('C', 'wait-approve', { approveType: 'TRANSFER', ...end });
    const b = entry('B', 'skip', { approveType: 'TRANSFER', approveDetail: c });
    const approval = history(['WAIT_APPROVE', entry('A', 'skip', { approveDetail: b })], ['endEvent']);
    expect([names(approval), waitingApprover(approval, 'C') !== undefined]).toEqual([[shown], waits]);
    expect(waitingApprover(approval, 'A')).toBeUndefined();
  });

  test('counts an agent as waiting, and shows each face once', () => {
    const withAgent = (name: string) =>
      entry(name, 'wait-approve', { approveDetail: entry('B', 'wait-approve', { approveType: 'AGENT' }) });
    // B stands here three times, twice as agent. The faces keep one of each person, and the search
    // meets B first as the agent below A, hence 'AGENT'.
    const approval = history(['WAIT_APPROVE', withAgent('A'), withAgent('B')]);
    expect([faces(approval), waitingApprover(approval, 'B')?.via]).toEqual(['AB', 'AGENT']);
  });

  test('shows the faces of the latest submission, else of who approved last', () => {
    const rejected: [string, ...object[]][] = [['CREATED'], ['REJECT', entry('A', 'rejected')]];
    expect(faces(history(...rejected))).toBe('A');
    // CREATE opens a new submission, so the rejection by A no longer counts and B, who is waiting
    // now, is shown.
    expect(faces(history(...rejected, ['CREATE'], ['WAIT_APPROVE', entry('B', 'wait-approve')]))).toBe('B');
    // B was skipped, so C is the only one of the last stage who approved.
    const last = [entry('B', 'skip'), entry('C', 'completed')];
    expect(faces(history(['ACTIVE', entry('A', 'completed')], ['ACTIVE', ...last], ['endEvent']))).toBe('C');
  });
});
