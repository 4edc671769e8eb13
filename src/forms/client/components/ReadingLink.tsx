/*
 * Draws a sentence under a form that leads to a page to read, with the name of that page in the
 * link colour. The whole line is one link for touch and for screen readers; the colour merely
 * marks the name. `GuideLink` is the same link with its name fixed to the guide.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { joinWords } from '@/ui/forms/joinWords';
import { useSkin } from '@/ui/forms/skin';
import { textSize, vars } from '@/ui/theme';
import '../texts';

interface Props {
  /**
   * Must not be empty: `slice(0, -0)` would cut away the whole sentence.
   */
  name: string;
  page: 'AgreementPage' | 'LanguageApplicationGuidePage' | 'EducationSubsidyRemark';
}

/** "Please read …" below a form. It opens the page in the form's own layout. */
export function ReadingLink({ name, page }: Props) {
  // A page can be added to `Props` only if its name with `New` is a route as well.
  const route = useSkin() === 'newer' ? (`${page}New` as const) : page;
  const open = useSinglePress(() => NavigationService.goToRouterName(route));
  // The name has to come last, since the rendering cuts that many characters off the end. With the
  // name "Guide", "Please read Guide" is split into "Please read " and "Guide".
  const sentence = joinWords(t('mobile.module.employeeResign.resignAgreement.read'), name);
  return (
    <Touchable accessibilityLabel={sentence} accessibilityRole="link" onPress={open} style={styles.line}>
      <AppText style={styles.text}>
        {sentence.slice(0, -name.length)}
        <AppText style={[styles.text, styles.link]}>{name}</AppText>
      </AppText>
    </Touchable>
  );
}

export const GuideLink = ({ page }: Pick<Props, 'page'>) => (
  <ReadingLink
    name={t('mobile.client.worktitle', { title: t('mobile.module.education.apply.guide') })}
    page={page}
  />
);

const styles = StyleSheet.create({
  line: {
    minHeight: 44,
    marginTop: 8,
    marginHorizontal: vars.$page_horizontal_space + 4,
    justifyContent: 'center',
  },
  text: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  link: { color: vars.$link_text_color },
});
