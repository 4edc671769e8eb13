/*
 * Loads what a leave form needs, then swaps the loading, empty or error screen for the form. The
 * variant supplies the types, the title and the place where balances are shown. Both outcomes
 * share one header, so going back and opening the balance work before the form is there.
 */
import { t } from '@/core/i18n';
import { useLatest } from '@/core/latest';
import type { Navigation } from '@/core/routes';
import { knownRecord } from '@/login';
import { Screen } from '@/ui/layout/Screen';
import type { LeaveParams } from '../params';
import { getLeaveReasons } from '../services/LeaveFormService';
import type { Variant } from '../variants/Variant';
import { showCredits } from './LeaveCreditsModal';
import { LeaveForm } from './LeaveForm';
import '../icons';
import '../texts';

interface Props {
  variant: Variant;
  navigation: Navigation;
  params: LeaveParams | undefined;
}

/** Loads types and reasons side by side. The form opens as soon as the types are there. */
export function LeaveScreen({ variant, navigation, params }: Props) {
  const types = useLatest('types', {
    async load(_, { tag, isFresh }) {
      // The result isn't used: the types are simply not loaded before this record has arrived, and
      // if it fails their load fails with it.
      await knownRecord('parameters', isFresh);
      return variant.loadTypes(tag);
    },
  });
  const reasons = useLatest('reasons', { load: (_, { tag }) => getLeaveReasons(tag) });

  const openBalance = () => {
    // Any place other than 'screen' is also the kind of list that showCredits opens.
    const place = variant.balance();
    return place === 'screen' ? navigation.navigate('LeaveLimit') : showCredits(place);
  };
  const header = {
    title: variant.title?.() ?? t('mobile.module.home.functions.s010030'),
    onBack: () => navigation.goBack(),
    actions: [{ title: t('mobile.leave.balance'), icon: 'quota', onPress: openBalance }],
  };

  // Tests the data and not a loading flag, so the form and everything typed into it stay mounted
  // for as long as there are types.
  if (types.data?.length)
    return (
      <LeaveForm header={header} params={params} reasons={reasons} types={types.data} variant={variant} />
    );

  // Reasons are fetched again only when there are none, so a retry for the types doesn't repeat a
  // load that already succeeded. An empty list counts as none.
  const reload = () => Promise.all([types.reload(), reasons.data?.length ? undefined : reasons.reload()]);
  const empty = {
    title: t('mobile.leave.notypes'),
    text: t('mobile.leave.notypes.text'),
    action: { title: t('mobile.ui.screen.retry'), onPress: reload },
  };
  return <Screen {...header} empty={empty} state={{ ...types, reload }} />;
}
