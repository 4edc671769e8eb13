/*
 * Shows a request to change phones as a stack of cards: the request, the unit, the old phone, the
 * new one and the reason. It reads from two places: the cards' values come from the detail's
 * `fields`, while what the new phone is bound to comes from `isBind` in the raw `reply`. The old
 * and the new phone share one set of rows.
 */
import { t } from '@/core/i18n';
import { type Fields, fieldsOf } from '@/core/read';
import { AppText } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { DetailRow } from '@/ui/lists/DetailRow';
import { dateOf } from '../kinds/formFields';
import type { DetailProps } from '../kinds/types';
import '@/forms/texts';

/**
 * `which` is the prefix of the field names, so 'Old' reads `OldPhoneModel` and 'New' reads
 * `NewPhoneModel`. The device number and SIM rows disappear only when `IsVisible` is exactly 'N';
 * a form without that field still shows them.
 */
function PhoneRows({ form, which }: { form: Fields; which: 'Old' | 'New' }) {
  return (
    <>
      <DetailRow label={t('mobile.module.verify.mobile.name')} value={form.text(`${which}PhoneModel`)} />
      <DetailRow
        label={t('mobile.module.mobilechange.moblieversions')}
        value={form.text(`${which}PhoneSysVer`)}
      />
      {form.text('IsVisible') !== 'N' && (
        <>
          <DetailRow label={t('mobile.module.verify.devicenum')} value={form.text(`${which}DeviceNo`)} />
          <DetailRow label={t('mobile.module.verify.simID')} value={form.text(`${which}SimId`)} />
        </>
      )}
    </>
  );
}

/** A to-do: somebody wants to punch with another phone. */
export default function DeviceChangeDetailView({ detail: { fields: form, reply } }: DetailProps) {
  const binding = fieldsOf(reply).record('isBind');
  // False without a `code`, which makes the row below fall back to the "not bound" text.
  const bound = binding.has('code') && `${binding.text('code')}  ${binding.text('name')}`;
  const none = t('mobile.module.myform.none');
  return (
    <>
      <Card title={form.text('ToDoTitle')}>
        <DetailRow label={t('mobile.module.myform.search.requesttime')} value={dateOf(form, 'ApplyDate')} />
      </Card>
      <Card title={t('mobile.module.official.otherunitinfo')}>
        <DetailRow label={t('mobile.module.official.otherunitcode')} value={form.text('UnitCode') || none} />
        <DetailRow label={t('mobile.module.official.otherunitname')} value={form.text('UnitName') || none} />
      </Card>
      <Card title={t('mobile.module.verify.oldmobileinfo')}>
        <PhoneRows form={form} which="Old" />
      </Card>
      <Card title={t('mobile.module.verify.newmobileinfo')}>
        <PhoneRows form={form} which="New" />
        <DetailRow
          label={t('mobile.module.mobilechange.bind')}
          value={bound || t('mobile.module.mobilechange.nobind')}
        />
      </Card>
      <Card title={t('mobile.module.mobilechange.changereason')}>
        <AppText>{form.text('ChangeReason') || none}</AppText>
      </Card>
    </>
  );
}
