import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { fieldsOf, type Wire } from '@/core/read';
import type { FormRow } from '@/forms/common';
import { command, requests, settle } from '@/testing';

export const WAITING = 'getDirectorToBeSingnedFormsHeadInfo';
export const DECIDED = 'SignedHistoryFormsHeadInfo';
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

export const book = (company = 'sandbox') => command<BookForm[]>('forms', { company });

export const bodiesOf = async (part: string) => (await requests(part)).map(({ body }) => fieldsOf(body).wire);

/** The work items of each sign-off that was sent as a list. */
export const signedIds = async () =>
  (await bodiesOf(SIGN_OFF)).map((body: Wire) =>
    fieldsOf(body).rows(['SignFormInfosByOldWorkFlow', 'SignFormInfosByNewWorkFlow'], (item) =>
      item.text('WorkItemId'),
    ),
  );

export const list = () =>
  screen.UNSAFE_getAllByType(FlatList).at(-1)!.props as { data: FormRow[]; onEndReached(): void };

export const listedIds = () => list().data.map(({ item }) => String(item.formDetail.WorkItemId));

export const cards = () => screen.queryAllByTestId('form-card');

/** The last control of that name: a dialog's, if one is open. */
export const tap = (name: string | RegExp, role = 'button') =>
  act(async () => void fireEvent.press(screen.getAllByRole(role, { name }).at(-1)!));

export async function press(name: string | RegExp, role?: string) {
  await tap(name, role);
  await settle();
}

export async function loadMore() {
  await act(async () => list().onEndReached());
  await settle();
}

export const typeComment = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Please enter your comment'), text);
