/*
 * Renders the two travel details from small made-up replies, which readFormDetail turns into the
 * detail they expect, and checks which texts appear. One test covers the amounts of the newer
 * form, the others the older form with and without a configuration.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { readFormDetail } from '@/forms/common/detail/readFormDetail';
import type { DetailProps } from '@/forms/common/kinds/types';
import { renderInApp } from '@/testing';
import BusinessTripFormDetail from './BusinessTripFormDetail';
import TravelApplicationFormDetail from './TravelApplicationFormDetail';

async function show(View: ComponentType<DetailProps>, formDetail: object, formType = 'Any') {
  const detail = readFormDetail({ formType, formDetail });
  await renderInApp(<View detail={detail} entrance={0} item={detail.reply} reload={() => {}} />);
}

test('a trip’s amounts are listed without losing a digit, and what is no number as it came', async () => {
  // 999.999 is rounded to 1,000.00 in the total, a blank counts as 0.00 and "open" stays a word.
  // The four are strung together, not added up.
  await show(BusinessTripFormDetail, {
    Customer: 'P-1',
    ConfigurateDetial: [{ FieldName: 'Seats', FieldValue: 2 }],
    Moneys: ['1,234.50', 999.999, '', 'open'].map((AmountMoney) => ({ AmountMoney, MoneyType: 'CNY' })),
  });
  expect(screen.getByLabelText('Total, 1,234.50 CNY + 1,000.00 CNY + 0.00 CNY + open CNY')).toBeTruthy();
  // Absent are the advance total, for lack of advances, the still folded entries, and the customer
  // and company rows, whose conditions do not hold in this test.
  expect(screen.queryByText(/^(Total advance|Expense 2|P-1|Seats)$/)).toBeNull();
  fireEvent.press(screen.getByText('Show more'));
  expect(screen.getByText('999.999 CNY')).toBeTruthy();
});

describe('a trip of the older form', () => {
  const on = (Key: string, more = {}) => ({ Key, IsShow: true, Field: `${Key} row`, ...more });
  const total = [{ AdvanceTotalAmount: '1234567.5', Currency: 'CNY' }];
  // The ids are numbers and Value is text, yet "owner 2" must be found.
  const belongs = { Value: '2', Belongs: [1, 2].map((id) => ({ id, label: `owner ${id}` })) };

  // officeLocation comes twice and its last setting is off, so its row stays away. advanceAllCost
  // alone shows nothing, since the advances sit inside the section that expensesDetail switches
  // on.
  test.each([
    [[], []],
    [
      [
        on('cellphone'),
        on('officeLocation'),
        on('costBelong', belongs),
        on('job'),
        on('officeLocation', { IsShow: false }),
      ],
      ['cellphone row', 'costBelong row', 'owner 2', 'job row'],
    ],
    [[on('advanceAllCost')], []],
    [[on('expensesDetail')], ['1,234,567.50 CNY']],
    [
      [on('expensesDetail'), on('advanceAllCost')],
      ['1,234,567.50 CNY', 'advanceAllCost row', '1,234,567.50 CNY'],
    ],
  ])('shows what its configuration switches on (%#)', async (TravelDetailData, texts) => {
    await show(TravelApplicationFormDetail, {
      TravelDetailData,
      TravelSumList: total,
      TravelAdvanceList: total,
    });
    // The texts are compared in screen order, which also pins the order of the settings.
    expect(screen.queryAllByText(/ row$|^owner|CNY$/).map(({ props }) => props.children)).toEqual(texts);
  });

  test('shows its details as a leave does where the back end sends no configuration', async () => {
    const form = { LeaveUnit: 'D', LeaveHours: 3, Reason: 'Holiday', ReasonDetail: 'Fair in Ningbo' };
    await show(TravelApplicationFormDetail, form, 'processTravelForm');
    expect(screen.getByText('Fair in Ningbo')).toBeTruthy();
    expect(screen.getByText('Trip length (days)')).toBeTruthy();
    expect(screen.queryByText('Holiday')).toBeNull();
  });
});
