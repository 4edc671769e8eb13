/*
 * Checks which of the client's detail views caption the attachments when a form has no files. The
 * views are rendered from a made-up reply that passes through `readFormDetail`, as they expect its
 * result.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp, signIn, withBackEnd } from '@/testing';
import { readFormDetail } from '../../common/detail/readFormDetail';
import ChildrenSubsidyFormDetail from './ChildrenSubsidyFormDetail';
import CongratulationFormDetail from './CongratulationFormDetail';
import EmployeeResignFormDetail from './EmployeeResignFormDetail';

withBackEnd();

test.each([
  ['a congratulation', CongratulationFormDetail, 1],
  ['a child’s subsidy', ChildrenSubsidyFormDetail, 1],
  ['a resignation', EmployeeResignFormDetail, 0],
])('%s without a list of files captions them: %s', async (_, View, captions) => {
  await signIn('employee', 'client');
  // One reply serves the three views: only the child's subsidy reads this list, and its entry has
  // null for files.
  const newPersonnelData = { personBenefitChildEdu: [{ name: 'Ben', files: null }] };
  const detail = readFormDetail({ formType: 'Any', formDetail: { newPersonnelData } });
  await renderInApp(<View detail={detail} entrance={0} item={detail.reply} reload={() => {}} />);
  // Opens folded rows first, where there are some, so that a hidden caption is counted too.
  const toggle = screen.queryByText('Show more');
  if (toggle) fireEvent.press(toggle);
  expect(screen.queryAllByText('Attachment')).toHaveLength(captions);
});
