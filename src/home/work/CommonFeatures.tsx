/*
 * Shows the person's chosen features as a narrow card above the company's groups, with a link to
 * the editor. The choice isn't held in state here: it is read through `commonFeatures` on every
 * render, and the editor gets a callback that causes a new one.
 */
import { useReducer } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { AppText } from '@/ui/controls/text';
import { textSize, vars } from '@/ui/theme';
import { commonFeatures, type Feature, type FeatureGroup } from '../services/features';
import { COMMON } from '../services/localFunctions';
import { FeatureCard } from './FeatureGrid';
import '../texts';

interface Props {
  /** All that the person may choose from. */
  groups: readonly FeatureGroup[];
  onOpen: (feature: Feature) => void;
}

/** The features that the person has put at hand, and the way to choose them. */
export function CommonFeatures({ groups, onOpen }: Props) {
  // The number itself is never used; raising it only forces a render, in which the choice is read
  // afresh.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const chosen = commonFeatures();
  // The editor's list begins with the present choice under `COMMON`, followed by the groups in
  // their given order. Two groups thus make three entries.
  const choose = () =>
    NavigationService.goToRouterName('CommonFunctionsEditor', {
      dataSource: [
        { groupId: COMMON, ModuleList: chosen },
        ...groups.map(({ key, features }) => ({ groupId: key, ModuleList: features })),
      ],
      refreshCallback: redraw,
    });
  return (
    <FeatureCard
      features={chosen}
      isNarrow
      link={
        <AppText accessibilityRole="button" onPress={choose} style={styles.link}>
          {t(chosen.length > 0 ? 'mobile.module.home.work.change' : 'mobile.module.home.work.choose')}
        </AppText>
      }
      onOpen={onOpen}
      title={t('mobile.module.home.work.localcommon')}
    />
  );
}

const styles = StyleSheet.create({
  link: {
    paddingStart: 16,
    fontSize: textSize.small,
    lineHeight: 24,
    fontWeight: '600',
    color: vars.$link_text_color,
  },
});
