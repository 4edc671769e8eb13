/*
 * Revokes a complete record with a reason and, where the limit allows, photos. The record comes
 * from the route's raw data, and the reason and photos are kept here until submission. `useRevoke`
 * sends them and then goes back.
 */
import { useState } from 'react';
import { fieldsOf } from '@/core/read';
import type { ScreenProps } from '@/core/routes';
import { AttachmentList, useAttachments } from '@/forms/common/attachments';
import { FormSection } from '@/ui/forms/FormSection';
import { Section } from '@/ui/layout/Section';
import { ReasonArea } from '../components/ReasonArea';
import { RevokeLeaveItem } from '../components/RevokeLeaveItem';
import { RevokePage } from '../components/RevokePage';
import { useRevoke } from '../hooks/useRevoke';
import { readRecord } from '../services/records';
import { recordPhotos, revokeWithPhotos } from '../services/submit';
import '@/forms/texts';

/** Revokes one whole record, with photos. */
export default function RevokeLeaveDetailScreen({ navigation, route }: ScreenProps<'NewRevokeDetail'>) {
  const record = readRecord(fieldsOf(route.params.rowData));
  const [reason, setReason] = useState('');
  // The photos are held beside the reason, so both are still there if the submission fails and the
  // screen stays.
  const photos = useAttachments(recordPhotos());
  const { revoke, isSubmitting } = useRevoke(navigation.goBack);
  // A limit of 0 hides the photo section, but `photos` is still passed to the submission. A reason
  // made of spaces keeps the button disabled.
  return (
    <RevokePage
      disabled={!reason.trim()}
      isSubmitting={isSubmitting}
      onBack={navigation.goBack}
      onSubmit={() => revoke(() => revokeWithPhotos(record, reason, photos))}
    >
      <RevokeLeaveItem record={record} />
      <FormSection>
        <ReasonArea onChange={setReason} value={reason} />
      </FormSection>
      {photos.limit > 0 && (
        <Section>
          <AttachmentList attachments={photos} />
        </Section>
      )}
    </RevokePage>
  );
}
