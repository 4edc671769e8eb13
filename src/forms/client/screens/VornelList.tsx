/*
 * Lists the forms found under one feature, or an empty state when there are none. The route's
 * itemData brings the feature, and tapping a child opens its screen with that child as itemData in
 * turn.
 */
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import type { ScreenProps } from '@/core/routes';
import type { Feature } from '@/home/services/features';
import { FeatureCard } from '@/home/work';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';

/** They have tiles of their own on the work tab. */
const lists = ['TQV071', 'TQV072'];

/**
 * The screen name comes from data, not from the typed routes. A feature with no component is
 * ignored when tapped.
 */
function open(itemData: Feature) {
  if (itemData.component) NavigationService.goToUncheckedName(itemData.component, { itemData });
}

export default function VornelList({ navigation, route }: ScreenProps<'VornelList'>) {
  const title = t('mobile.module.home.functions.vornelForm');
  // Missing params, item or children count as an empty list, and a list holding just the excluded
  // ids ends up empty too.
  const forms = (route.params?.itemData?.childForm ?? []).filter(({ Id }) => !lists.includes(Id));
  return (
    <Screen onBack={() => navigation.goBack()} title={title}>
      {forms.length > 0 ? <FeatureCard features={forms} onOpen={open} title={title} /> : <EmptyState />}
    </Screen>
  );
}
