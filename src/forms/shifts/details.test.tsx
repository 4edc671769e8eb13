/*
 * Renders the shift detail views from raw form fields and compares the texts in the order they
 * appear, which also fixes the order of the cards and rows. The adjustment ranges are checked
 * through their function alone, without a view.
 */
import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { fieldsOf } from '@/core/read';
import { readFormDetail } from '@/forms/common/detail/readFormDetail';
import type { DetailProps } from '@/forms/common/kinds/types';
import { renderInApp } from '@/testing';
import ChangeShiftDetail from './details/ChangeShiftDetail';
import { adjustedRanges } from './details/ShiftAdjustmentDetail';
import UpdateShiftDetail from './details/UpdateShiftDetail';

/**
 * The view is passed in directly, so the form type plays no part in choosing it and can be any
 * text.
 */
async function show(View: ComponentType<DetailProps>, formDetail: object) {
  const detail = readFormDetail({ formType: 'Any', formDetail });
  await renderInApp(<View detail={detail} entrance={0} item={detail.reply} reload={() => {}} />);
}

const texts = (wanted: RegExp) => screen.getAllByText(wanted).map(({ props }) => props.children);

test('after a swap each holds the other’s shift', async () => {
  await show(ChangeShiftDetail, {
    MyName: '安',
    MyEnglishName: 'Ann',
    MyShiftName: 'Early',
    MyReason: 'Dentist',
    OtherName: '博',
    OtherShiftName: 'Late',
  });
  // The first match is the name in the page head, which `slice` drops. The rest reads card by
  // card: both people with their own shift, then both with the other's. Ann appears by her English
  // name, and 博, who has none, by the plain one.
  expect(
    texts(/^(Ann|博|Early|Late|Dentist)$/)
      .slice(1)
      .join(' '),
  ).toBe('Ann Early Dentist 博 Late Ann Late 博 Early');
});

test('a change of a day without times says that nothing was scheduled', async () => {
  await show(UpdateShiftDetail, {
    OriginalTimeClassInfo: { TimeClassName: 'Rest', StartTime: '', EndTime: '' },
    AdjustedTimeClassDate: { TimeClassName: 'Late', StartTime: '14:00', EndTime: '22:00' },
  });
  expect(texts(/^(Nothing scheduled|Rest|Late|14:00-22:00)$/)).toEqual([
    'Nothing scheduled',
    'Rest',
    'Late',
    '14:00-22:00',
  ]);
});

// Before and after get the same shift, so the differences come from the kind: 1 uses the planned
// times and leaves out the break afterwards, 2 uses the real times, and 3 has no range.
test.each([
  ['1', '09:00 - 18:00', '09:00 - 12:00 13:00 - 18:00'],
  ['2', '08:55 - 18:05', '08:55 - 18:05'],
  ['3', '', ''],
])('an adjustment of kind %s runs %p before and %p after', (ChangeShiftId, before, after) => {
  const shift = {
    StartTime: '09:00',
    BreakStartTime: '12:00',
    BreakEndTime: '13:00',
    EndTime: '18:00',
    RealStartTime: '08:55',
    RealEndTime: '18:05',
  };
  const form = fieldsOf({ ChangeShiftId, OriginalTimeClassInfo: shift, AdjustedTimeClassDate: shift });
  expect(adjustedRanges(form)).toEqual({ before, after });
});
