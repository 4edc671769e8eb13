/*
 * Shows the resignation agreement as three separate paragraphs. It passes no title, since the
 * default of `ReadingPage` is the agreement's own.
 */
import type { ScreenProps } from '@/core/routes';
import { ReadingPage } from '../components/ReadingPage';
import '../texts';

const paragraphs = [
  'mobile.module.employeeResign.agreementpage.conf.one',
  'mobile.module.employeeResign.agreementpage.conf.two',
  'mobile.module.employeeResign.agreementpage.conf.three',
];

export default function AgreementPage(props: ScreenProps<'AgreementPage' | 'AgreementPageNew'>) {
  return <ReadingPage {...props} paragraphs={paragraphs} />;
}
