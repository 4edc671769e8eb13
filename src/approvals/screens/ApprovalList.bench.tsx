/*
 * Measures how much work the approval screens do with many rows: rows mounted, rows rendered for
 * one tick, and requests for a batch. Each figure goes to `report` together with the number to
 * hold it against. The first test loads its forms from the sandbox's back end, the second hands
 * the screen child forms made here.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { session } from '@/core/session';
import { command, renderScreen, requests, settle, signIn, withBackEnd } from '@/testing';
import { countRenders, mostRowsMounted, report } from '@/testing/bench';
import { cards, list, loadMore, press, SIGN_OFF, WAITING } from '../testing/desk';

withBackEnd();

test('5,000 waiting forms', async () => {
  await command('reset', { scenario: 'manywaiting' });
  await signIn('manager');
  session.companyResponseData!.verNine!.totalNumOfSubmit = 200;
  await renderScreen('VerifyCloud');
  await settle();
  // The list is filled before batch mode starts, since no more pages are loaded while forms are
  // being selected.
  while (list().data.length < 300) await loadMore();
  await press('Select several');
  report('Approvals, 300 of 5,000 loaded: rows mounted', await mostRowsMounted(140), 100);
  const tick = () => act(async () => fireEvent.press(cards()[0]!));
  report('Approvals: cards rendered for a tick', await countRenders('FormCard', tick), 1);

  // Notes how many pages were asked for so far, so that only later requests count as reloads
  // below.
  const pages = (await requests(WAITING)).length;
  await press('Select all', 'checkbox');
  await press('Agree');
  // The first press opens the comment prompt, the second confirms it.
  await press('Agree');
  await settle();
  const signOffs = (await requests(SIGN_OFF)).length;
  expect(signOffs).toBe(20);
  report('Approvals, 200 agreed in chunks of 10: requests', signOffs, 20);
  const firstPages = (await requests(WAITING)).slice(pages).filter(({ body }) => Object(body).Page === 1);
  report('Approvals, 200 agreed in chunks of 10: reloads', firstPages.length, 1);
}, 120_000);

test('400 child forms of a batch', async () => {
  await signIn('manager', 'sandbox4');
  const { PersonID: PersonId } = session.loginResponseData!;
  const Detail = Array.from({ length: 400 }, (_, at) => ({
    WorkItemId: `${at}`,
    ApprovalInfoList: [{ PersonId, FlowStatusCode: 'Under Approval' }],
  }));
  const data = { formType: 'PROCESSLEAVEFORM', formDetail: { List: [{ Detail }] } };
  await renderScreen('SelectChildForms', {
    data,
    type: 'agree',
    callback() {},
    reload: async () => undefined,
  });
  const tick = () => act(async () => fireEvent.press(screen.getAllByRole('checkbox')[7]!));
  report('Child forms, 400: rows rendered for a tick', await countRenders('ListRow', tick), 1);
}, 120_000);
