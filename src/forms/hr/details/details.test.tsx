/*
 * Renders detail pages in a signed-in test session and checks which texts appear and in what
 * order. `show` runs a raw reply through `readFormDetail` before rendering, so a test covers
 * reading and display together. `texts` then collects the result from the screen.
 */
import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { session } from '@/core/session';
import { renderInApp, signIn, withBackEnd } from '@/testing';
import { readFormDetail } from '../../common/detail/readFormDetail';
import type { DetailProps } from '../../common/kinds/types';
import EntryFormDetail from './EntryFormDetail';
import PunchLocationChangeDetail from './PunchLocationChangeDetail';
import StoreSupportFormDetail from './StoreSupportFormDetail';
import TransactionFormDetail from './TransactionFormDetail';
import TransferFormDetail from './TransferFormDetail';

withBackEnd();
// `show` writes into the login reply of the session, so somebody must be signed in before it runs.
beforeEach(() => signIn('employee'));

async function show(View: ComponentType<DetailProps>, formDetail: object, parameters: object = {}) {
  // Changes the session in place, and has to do so before the render that depends on it. A key
  // given as undefined is assigned too, which is how a case gets an unset parameter.
  Object.assign(session.loginResponseData!.SysParaInfo!, parameters);
  const detail = readFormDetail({ formType: 'Any', formDetail });
  await renderInApp(<View detail={detail} entrance={0} item={detail.reply} reload={() => {}} />);
}

/**
 * Gives the matches in screen order. A pattern may also name texts that must not appear: their
 * absence from the result is then part of the check.
 */
const texts = (wanted: RegExp) => screen.queryAllByText(wanted).map(({ props }) => props.children);

test('an onboarding names its submitter, and shows no value for "undefined"', async () => {
  // The null in `FieldList` and the section without any list check that gaps in the reply do not
  // break the page.
  await show(EntryFormDetail, {
    EnglishName: 'Newcomer',
    ApprovalInfoList: [{ Approver: 'Ann' }],
    EntryDatailList: [
      {
        Title: 'Person',
        FieldList: [{ FieldInfoList: [{ Title: 'Former name', QASDefaultValue: 'undefined' }] }, null],
      },
      { Title: 'Education' },
    ],
  });
  // 'Newcomer' and 'undefined' are in the pattern but not in the result: neither may stand as a
  // text of its own.
  expect(texts(/^(Newcomer|Person|Former name|undefined|Education)$/)).toEqual([
    'Person',
    'Former name',
    'Education',
  ]);
});

test('a personnel change shows each new value before the old one', async () => {
  await show(TransactionFormDetail, {
    Position: 'Clerk',
    UnitName: 'Store',
    transactionItemsInfos: [{ FieldsName: 'Post', ResultName: 'Baker' }],
  });
  // The item has no `PreResultName`, hence the 'None' at the end.
  expect(texts(/Post$|^Baker|^None/)).toEqual(['After: Post', 'Baker', 'Before: Post', 'None']);
});

test('an end of probation shows the new post before the former one', async () => {
  await show(TransferFormDetail, { JobName: 'Baker', PreJobName: 'Trainee' });
  expect(texts(/^(Baker|Trainee)$/)).toEqual(['Baker', 'Trainee']);
});

// An unset parameter leaves the section on, while '' and 0 both hide it, whatever the address.
// With the section on, an empty address leaves just the label.
test.each([
  [undefined, 'a', ['Attachment', 'scan']],
  [undefined, '', ['Attachment']],
  ['', 'a', []],
  [0, 'a', []],
])('a transfer with the parameter %p and the address %p shows %p', async (amount, AttachmentUrl, shown) => {
  // The file is in the reply in all four cases, so the second one proves that the address decides
  // whether it is listed.
  const AttachmentOtherTypeList = [{ url: 'https://files.example/a', title: 'scan', type: 'pdf' }];
  await show(
    TransferFormDetail,
    { AttachmentUrl, AttachmentOtherTypeList },
    { TransferAttachmentAmount: amount },
  );
  expect(texts(/^(Attachment|scan)$/)).toEqual(shown);
});

// The type heads the old card and the new one, so its text is expected twice. The '0' between them
// is the old distance, which must show although it is zero.
test.each([
  [0, ['Map', '0', 'Map']],
  [1, ['Bluetooth', '0', '1021', 'Bluetooth']],
  [undefined, ['Bluetooth', '0', 'Bluetooth']],
])('a punch place of device type %p shows %p', async (DeviceType, shown) => {
  await show(PunchLocationChangeDetail, { DeviceType, Major: 1021, PreDistance: 0 });
  expect(texts(/^(Map|Bluetooth|0|1021)$/)).toEqual(shown);
});

test('a support tells where it is, and until when', async () => {
  await show(StoreSupportFormDetail, {
    supportOriginUnitName: 'Riverside',
    supportUnitName: 'Lakeside',
    supportStartDate: '2026-03-05',
    supportEndDate: '2026-03-06',
  });
  // The unit the person comes from precedes the one that gets the support, and the start date
  // precedes the end.
  expect(texts(/side$|^2026/)).toEqual(['Riverside', 'Lakeside', '2026-03-05', '2026-03-06']);
});

// The flag matters only while the setting is 'Y'. The correction is given as text and keeps its
// last zero.
test.each([
  ['Y', true, ['8', '7.50']],
  ['Y', false, ['8']],
  ['N', true, []],
])('a support with hours %p and a correction %p shows %p', async (SupportHours, canShowNewValue, shown) => {
  await show(
    StoreSupportFormDetail,
    { supportHours: 8, changeSupportHours: '7.50', canShowNewValue },
    { SupportHours },
  );
  expect(texts(/^(8|7\.50)$/)).toEqual(shown);
});

test('where the day comes first, the header still knows day and month', async () => {
  await signIn('employee', 'emailonly');
  await show(TransferFormDetail, { ApplyDate: '2024-03-05', ProBationDate: '2024-04-01' });
  // Both dates are written day first here: the header's request date and the form's own date.
  expect(texts(/2024/)).toEqual(['Requested on 05/03/2024', '01/04/2024']);
  // The header must not take its parts from the day-first text, where 05/03 could be read as May
  // 3. The lookup includes elements hidden from accessibility, which a query may otherwise leave
  // out.
  for (const part of ['5', 'Mar'])
    expect(screen.getByText(part, { includeHiddenElements: true })).toBeTruthy();
});
