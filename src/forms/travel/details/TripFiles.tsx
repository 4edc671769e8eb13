import type { Fields } from '@/core/read';
import { AttachmentStrip, readFiles } from '@/forms/common/attachments';
import { systemParameter } from '@/forms/common/kinds/formFields';
import { Card } from '@/ui/layout/Card';

/** A trip's photos stand above its money. The system parameter's 0 hides them. */
export function TripFiles({ form, parameter }: { form: Fields; parameter: string }) {
  const files = readFiles(form.wire);
  if (files.length === 0 || Number(systemParameter(parameter)) === 0) return null;
  return (
    <Card>
      <AttachmentStrip files={files} />
    </Card>
  );
}
