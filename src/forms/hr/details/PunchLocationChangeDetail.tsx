/*
 * Builds its view from the form's fields alone: a card with the request's title and date, one with
 * the unit, then the values before and after the change. `Pre` fields fill the old card and `Crnt`
 * fields the new one, and the same device type line heads both. It returns bare cards, without a
 * `FormDetailPage` around them.
 */
import { t } from '@/core/i18n';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { dateOf } from '../../common/kinds/formFields';
import { line } from '../../common/kinds/lines';
import type { DetailProps } from '../../common/kinds/types';
import { LinesCard } from './LinesCard';
import '../texts';

/**
 * Texts, not numbers, because they are compared with what `form.text` gives.
 */
const [MAP, BEACON] = ['0', '1'];

/** A to-do: a unit's punch place, or its beacon, is to move. */
export default function PunchLocationChangeDetail({ detail: { fields: form } }: DetailProps) {
  const device = form.text('DeviceType');
  // Any type but '0' is labelled Bluetooth, a missing one too, while the device number below needs
  // exactly '1'. Type 1 with `Major` 1021 shows both; an undefined type shows Bluetooth without
  // the number.
  const type = line(
    'mobile.module.verify.location.type',
    t(device === MAP ? 'mobile.module.verify.location.map' : 'mobile.module.verify.location.bluetooth'),
  );
  // Replaces an empty unit code or name; the other lines pass their text on as it is.
  const none = t('mobile.module.myform.none');
  return (
    <>
      <Card title={form.text('ToDoTitle')}>
        <DetailRow label={t('mobile.module.myform.search.requesttime')} value={dateOf(form, 'ApplyDate')} />
      </Card>
      <LinesCard
        lines={[
          line('mobile.module.official.otherunitcode', form.text('UnitCode') || none),
          line('mobile.module.official.otherunitname', form.text('UnitName') || none),
        ]}
        title="mobile.module.official.otherunitinfo"
      />
      <LinesCard
        lines={[
          type,
          line('mobile.module.verify.oldlng', form.text('PreLng')),
          line('mobile.module.verify.oldlat', form.text('PreLat')),
          line('mobile.module.verify.olderrordis', form.text('PreDistance')),
          line('mobile.module.verify.oldaddress', form.text('PreAddress')),
          device === BEACON && line('mobile.module.verify.devicenumber', form.text('Major')),
        ]}
        title="mobile.module.verify.olddeptinfo"
      />
      <LinesCard
        lines={[
          type,
          line('mobile.module.verify.newlng', form.text('CrntLng')),
          line('mobile.module.verify.newlat', form.text('CrntLat')),
          line('mobile.module.verify.newerrordis', form.text('CrntDistance')),
          line('mobile.module.verify.newaddress', form.text('CrntAddress')),
        ]}
        title="mobile.module.verify.dept.changgeinfo"
      />
    </>
  );
}
