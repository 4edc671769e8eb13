import { FormDetailHeader } from '../FormDetailHeader';
import type { FormDetail } from '../readFormDetail';
import { BatchChildFormList } from './BatchChildFormList';

/** The whole body of a reply of the shape `list` with several child forms. */
export function BatchOverview({ detail, title }: { detail: FormDetail; title: string }) {
  return (
    <>
      <FormDetailHeader detail={detail} isBatch title={title} />
      <BatchChildFormList detail={detail} />
    </>
  );
}
