/*
 * Shows a batch of overtime forms as one detail page, with one frame around the child forms, which
 * come page by page. The first child supplies the name in the head and the employee for whom the
 * reason switch is asked. The answer travels through a context, because the body component gets
 * nothing but its child form.
 */
import { createContext, use } from 'react';
import { t } from '@/core/i18n';
import type { Fields } from '@/core/read';
import { BatchPages } from '@/forms/common/detail/batch/BatchPages';
import { pageOfChildren } from '@/forms/common/detail/batch/getBatchDetailForServer';
import { CustomFieldRows } from '@/forms/common/detail/CustomFieldRows';
import { DetailLines } from '@/forms/common/detail/DetailLines';
import { FormDetailPage } from '@/forms/common/detail/FormDetailPage';
import { nameOf, vornelKey } from '@/forms/common/kinds/formFields';
import type { DetailProps } from '@/forms/common/kinds/types';
import { joinWords } from '@/ui/forms/joinWords';
import { useShowsReason } from '../hooks/useShowsReason';
import { batchChildLines, closingLines } from './overtimeLines';
import '@/forms/texts';

const ShowsReason = createContext(false);

function ChildRows({ child }: { child: Fields }) {
  return (
    <>
      <DetailLines lines={batchChildLines(child, use(ShowsReason))} />
      <CustomFieldRows form={child} />
      <DetailLines lines={closingLines(child)} />
    </>
  );
}

/** The forms of one employee that follow each other are numbered from 1. */
function titleOf(child: Fields, nth: number, all: readonly Fields[]): string {
  const name = nameOf(child);
  let first = nth;
  // Walks back over the neighbours of the same name to where the run starts. For Ann, Ann, Bo, Ann
  // the form at index 1 gets 2, and the one at index 3 gets 1 again.
  while (first > 0 && nameOf(all[first - 1]!) === name) first--;
  const word = t(vornelKey('mobile.module.verify.detail.overtime.title'));
  return `${name} ${joinWords(word, String(nth - first + 1))}`;
}

export function WorkflowBatchOvertimeDetail({ detail }: DetailProps) {
  // The batch must have at least one child, since the employee is read from it at once.
  const first = pageOfChildren(detail.reply)[0]!;
  const showsReason = useShowsReason({ employeeId: first.text('EmployeeId') });
  return (
    <FormDetailPage
      attachments={null}
      detail={detail}
      head={{ name: nameOf(first, 'ApplyName', 'ApplyEngName') || detail.head.name }}
    >
      <ShowsReason value={showsReason}>
        <BatchPages Body={ChildRows} detail={detail} titleOf={titleOf} />
      </ShowsReason>
    </FormDetailPage>
  );
}
