/*
 * Describes a form of two entries, the corrected hours and a remark, and leaves running it to
 * ApplyScreen. Both entries start empty; `send` passes them on with the id from the route, and
 * `onTaken` tells the opener through its optional callback.
 */
import type { ScreenProps } from '@/core/routes';
import { type Application, ApplyScreen, rowsFor } from '../../common/apply';
import { StoreSupportService } from '../services/StoreSupportService';
import { hoursProblem, hoursRow, hoursText } from '../services/supportHours';
import '../texts';

interface Correction {
  hours: string;
  remark: string;
}

const row = rowsFor<Correction>();

const blocks = [
  [
    row.text('hours', hoursRow),
    row.area('remark', {
      title: 'mobile.module.common.remark',
      placeholder: 'mobile.module.storesupport.notesdetail',
      required: true,
      maxLength: 40,
    }),
  ],
];

export default function SupportPersonEdit({ navigation, route }: ScreenProps<'SupportPersonEdit'>) {
  const { id, callback } = route.params;
  const correction: Application<Correction> = {
    title: 'mobile.module.storesupport.update',
    start: () => ({ hours: '', remark: '' }),
    blocks,
    // Spaces alone count as empty, for the remark as well as for the hours.
    isComplete: ({ hours, remark }) => hours.trim() !== '' && remark.trim() !== '',
    checks: [({ hours }) => hoursProblem(hours)],
    // The hours travel as text here, not as a number: a typed '6,5' goes out as '6.50'.
    send: ({ hours, remark }) => StoreSupportService.correct({ id, newValue: hoursText(hours), remark }),
    onTaken: () => callback?.(),
    success: 'mobile.module.myinfonew.savesucces',
    unknown: 'mobile.hr.correctionunknown',
  };
  return <ApplyScreen application={correction} navigation={navigation} skin="older" />;
}
