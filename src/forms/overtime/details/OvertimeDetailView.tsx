/*
 * Picks the detail page by the shape of the reply: `list` and `batch` have their own, and any
 * other shape falls to the workflow page. All three receive the props unchanged.
 */
import type { DetailProps } from '@/forms/common/kinds/types';
import { OvertimeFormDetail } from './OvertimeFormDetail';
import { WorkflowBatchOvertimeDetail } from './WorkflowBatchOvertimeDetail';
import { WorkflowOvertimeDetail } from './WorkflowOvertimeDetail';
import '../texts';

export default function OvertimeDetailView(props: DetailProps) {
  if (props.detail.shape === 'list') return <OvertimeFormDetail {...props} />;
  if (props.detail.shape === 'batch') return <WorkflowBatchOvertimeDetail {...props} />;
  return <WorkflowOvertimeDetail {...props} />;
}
