/*
 * Drives the approval list through 70 random steps per seed and checks that exactly the forms
 * ticked at the moment of confirming were signed, in that order. Steps tick, search, filter,
 * agree, inject faults and decide forms elsewhere, all drawing from one seeded generator, so a
 * failing seed can be run again with the same draws. `agree` records the expected ids in
 * `expected`, which is compared with the signed ones at the end.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { emit } from '@/core/events';
import { session } from '@/core/session';
import { command, renderScreen, settle, signIn, withBackEnd } from '@/testing';
import { book, cards, list, listedIds, press, SIGN_OFF, signedIds, tap, WAITING } from '../testing/desk';

withBackEnd();

/**
 * Serves both as the limit put into the session and as the bound checked after every step, so the
 * two can't drift apart.
 */
const LIMIT = 8;
const STEPS = 70;

/**
 * Multiplies and takes the remainder, with products below 2^53 and therefore exact. Seed 1 starts
 * at 7919, and the first draw makes it 382258049. With 15 steps that leaves 14, the last entry of
 * `steps`. An added or removed draw shifts all later ones.
 */
function seeded(seed: number) {
  let state = seed * 7919;
  return (below: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
}

const has = (name: string) => screen.queryAllByRole('button', { name }).length > 0;

/** The forms whose cards show a tick. Cards are mounted from the top of the list. */
const tickedIds = () =>
  listedIds().filter((_, nth) => cards()[nth]?.props.accessibilityState?.checked === true);

test.each([1, 2, 3])(
  'random run %d signs exactly the forms that show a tick',
  async (seed) => {
    const random = seeded(seed);
    await command('reset', { scenario: 'manywaiting' });
    await signIn('manager');
    // Set after signing in, which provides the company data, and before the list is rendered.
    Object.assign(session.companyResponseData!.verNine!, { totalNumOfSubmit: LIMIT, singleNumOfSubmit: 3 });
    await renderScreen('VerifyCloud', undefined, { stubs: ['FormDetailUi'] });
    await settle();
    const expected: string[] = [];
    const fault = (match: string, kind: string) =>
      act(() => command('fault', { match, kind, ms: 120, times: 1 }));
    const startSelecting = () => has('Select several') && tap('Select several');

    async function tick() {
      await startSelecting();
      const card = cards()[random(12)];
      // The draw may point past the mounted cards; the step then does nothing.
      if (card) await act(async () => fireEvent.press(card));
    }
    async function selectAll() {
      await startSelecting();
      await tap('Select all', 'checkbox');
    }
    async function search() {
      const field = screen.getByPlaceholderText('Search');
      fireEvent.changeText(field, ['', 'LV', 'OT', '1', '2'][random(5)]);
      // Submits in two of three draws; otherwise the text is only typed.
      if (random(3) > 0) await act(async () => fireEvent(field, 'submitEditing'));
    }
    async function filter() {
      await press(/^Filter/);
      await tap(['Leave request', 'Overtime request', 'Exception appeal'][random(3)]!);
      await tap('OK');
    }
    async function decideElsewhere() {
      const id = listedIds()[random(4)];
      await act(async () => {
        const form = (await book()).find(
          ({ workItemId, status }) => workItemId === id && status === 'ACTIVE',
        );
        // Decides behind the screen's back, and only if the drawn form is still active. The
        // refresh event goes out either way.
        if (form) await command('forms/decide', { number: form.number, type: 'R' });
        emit('REFRESH_CORNER_EVENT', true);
      });
    }
    async function agree() {
      if (tickedIds().length === 0) return;
      await tap('Agree');
      // A late page may still arrive behind the dialog.
      await settle();
      // Read after the dialog has opened and the list has settled, but before the confirming
      // press. The cards lie behind the dialog by then, hence the hidden elements.
      const shown = screen.queryAllByTestId('form-card', { includeHiddenElements: true });
      expected.push(...listedIds().filter((_, nth) => shown[nth]?.props.accessibilityState?.checked));
      await press('Agree');
      if (has('OK')) await press('OK');
    }
    // Repeated entries act as weights: a tick is drawn 3 times in 15, agreeing 2 in 15.
    const steps = [
      tick,
      tick,
      tick,
      selectAll,
      agree,
      agree,
      search,
      filter,
      decideElsewhere,
      settle,
      settle,
      () => has('Cancel') && tap('Cancel'),
      () => act(async () => list().onEndReached()),
      () => fault(WAITING, ['late', 'late', 'refuse'][random(3)]!),
      () => fault(SIGN_OFF, ['lost', 'refuse', 'late'][random(3)]!),
    ];

    for (let step = 0; step < STEPS; step += 1) {
      await steps[random(steps.length)]!();
      expect(tickedIds().length).toBeLessThanOrEqual(LIMIT);
    }
    await settle();
    // Keeps a run that never signed anything from passing by comparing two empty lists.
    expect(expected.length).toBeGreaterThan(0);
    expect(signedIds().flat()).toEqual(expected);
  },
  120_000,
);
