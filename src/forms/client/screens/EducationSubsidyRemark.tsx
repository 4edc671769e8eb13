/*
 * Shows the guide to the education subsidy as a reading page, under either of two route names.
 */
import type { ScreenProps } from '@/core/routes';
import { ReadingPage } from '../components/ReadingPage';
import '../texts';

/**
 * The inner array hands its three keys to ReadingPage as one element, between single paragraphs.
 */
const paragraphs = [
  'mobile.module.education.apply.msg1',
  [
    'mobile.module.education.apply.msg2',
    'mobile.module.education.apply.msg3',
    'mobile.module.education.apply.msg4',
  ],
  'mobile.module.education.apply.msg5',
  'mobile.module.education.apply.msg6',
];

export default function EducationSubsidyRemark(
  props: ScreenProps<'EducationSubsidyRemark' | 'EducationSubsidyRemarkNew'>,
) {
  // The props are spread first, so the heading, paragraphs and title set here win over props of
  // the same name.
  return (
    <ReadingPage
      {...props}
      heading="mobile.module.education.apply.guidesubtitle"
      paragraphs={paragraphs}
      title="mobile.module.education.apply.guide"
    />
  );
}
