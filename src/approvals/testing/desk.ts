/*
 * Lets screen tests work the approval list and see what came of it. Some helpers press and type in
 * the rendered screen, others ask the test back end for its forms and requests, and signedIds
 * reads what the phone itself sent. Importing this module also registers a hook that runs before
 * each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { fieldsOf } from '@/core/read';
import type { FormRow } from '@/forms/common';
import { network } from '@/host/http/index.testing';
import { command, requests, settle } from '@/testing';

export const WAITING = 'getDirectorToBeSingnedFormsHeadInfo';
export const DECIDED = 'SignedHistoryFormsHeadInfo';
/**
 * Starts after the first letter, so a search finds the name whether that letter is a capital or
 * not.
 */
export const SIGN_OFF = 'ignOffEmployeeFormRequest';

export interface BookForm {
  id: string;
  workItemId: string;
  number: string;
  type: string;
  status: string;
  waitsFor: string[];
  items: { workItemId: string; status: string; data: Record<string, unknown> }[];
}

/**
 * Asks again on each call, so a test can compare the forms before and after a decision.
 */
export const book = (company = 'sandbox') => command<BookForm[]>('forms', { company });

export const bodiesOf = async (part: string) => (await requests(part)).map(({ body }) => fieldsOf(body).wire);

/** The work items of each sign-off that has left the phone as a list, whatever became of it. */
export const signedIds = () =>
  network.sent
    .filter((request) => request.split(' ')[1]!.includes(SIGN_OFF))
    .map((request) =>
      fieldsOf(JSON.parse(request.slice(request.indexOf('{')))).rows(
        ['SignFormInfosByOldWorkFlow', 'SignFormInfosByNewWorkFlow'],
        (item) => item.text('WorkItemId'),
      ),
    );

// signedIds reads this log, so without the reset it would include the sign-offs of earlier tests.
beforeEach(() => {
  network.sent = [];
});

/**
 * Takes the last list on the screen, and throws when there is none.
 */
export const list = () =>
  screen.UNSAFE_getAllByType(FlatList).at(-1)!.props as { data: FormRow[]; onEndReached(): void };

export const listedIds = () => list().data.map(({ item }) => String(item.formDetail.WorkItemId));

/**
 * Gives an empty array, not an error, when no card is shown.
 */
export const cards = () => screen.queryAllByTestId('form-card');

/** The last control of that name: a dialog's, if one is open. */
export const tap = (name: string | RegExp, role = 'button') =>
  act(async () => void fireEvent.press(screen.getAllByRole(role, { name }).at(-1)!));

/**
 * Use tap alone to look at the screen before the effects of a press have settled.
 */
export async function press(name: string | RegExp, role?: string) {
  await tap(name, role);
  await settle();
}

/**
 * Calls the list's handler directly, so no scrolling has to be imitated.
 */
export async function loadMore() {
  await act(async () => list().onEndReached());
  await settle();
}

/**
 * Finds the field by its English placeholder, so the app must be showing that language.
 */
export const typeComment = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Please enter your comment'), text);
