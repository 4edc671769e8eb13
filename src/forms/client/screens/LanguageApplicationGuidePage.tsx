/*
 * Shows the guide to the language subsidy as a reading page. The paragraphs are translation keys
 * handed to ReadingPage together with the screen's own props, and the screen answers to two route
 * names.
 */
import type { ScreenProps } from '@/core/routes';
import { ReadingPage } from '../components/ReadingPage';
import '../texts';

/**
 * Keys and not texts, so the wording isn't fixed when the module loads. The inner array keeps the
 * sixth paragraph and its four points together as one element.
 */
const paragraphs = [
  'mobile.module.languageSubsidy.applicationGuide.tip',
  'mobile.module.languageSubsidy.applicationGuide.text.one',
  'mobile.module.languageSubsidy.applicationGuide.text.two',
  'mobile.module.languageSubsidy.applicationGuide.text.three',
  'mobile.module.languageSubsidy.applicationGuide.text.four',
  'mobile.module.languageSubsidy.applicationGuide.text.five',
  [
    'mobile.module.languageSubsidy.applicationGuide.text.six',
    'mobile.module.languageSubsidy.applicationGuide.text.six.one',
    'mobile.module.languageSubsidy.applicationGuide.text.six.two',
    'mobile.module.languageSubsidy.applicationGuide.text.six.three',
    'mobile.module.languageSubsidy.applicationGuide.text.six.four',
  ],
  'mobile.module.languageSubsidy.applicationGuide.text.seven',
];

export default function LanguageApplicationGuidePage(
  props: ScreenProps<'LanguageApplicationGuidePage' | 'LanguageApplicationGuidePageNew'>,
) {
  // The props are spread first, so heading and paragraphs win over props of the same name.
  return (
    <ReadingPage
      {...props}
      heading="mobile.module.languageSubsidy.applicationGuide"
      paragraphs={paragraphs}
    />
  );
}
