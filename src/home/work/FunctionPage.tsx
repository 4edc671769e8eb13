/*
 * Shows the work tab: the company switch in the header, then the chosen features and all groups,
 * or a note or placeholder instead. The groups come from `useFeatures`; the requests made here
 * return nothing to the page and only tell it whether they failed. Groups that are undefined mean
 * nothing is known yet, while an empty list means the company offers nothing. A pull and the retry
 * button share `load` but treat its failure differently.
 */
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import { EmptyNote } from '@/ui/layout/EmptyDataView';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { LoadingManager } from '@/ui/overlays/loading';
import '@/ui/media/pictures';
import { pullToRefresh } from '@/ui/lists/refresh';
import { vars } from '@/ui/theme';
import { type Feature, useFeatures } from '../services/features';
import { HomeModulesService, punchInstead } from '../services/modules';
import { openFeature } from '../services/openFeature';
import { CommonFeatures } from './CommonFeatures';
import { FeatureGrid, GridPlaceholder } from './FeatureGrid';
import { TenantSwitch } from './TenantSwitch';
import '../texts';

interface Props {
  navigation: Navigation;
  /** Tells the person that another app which a feature needs isn't on this phone. */
  modalWithMessage?: () => void;
}

/** Everything that the company lets the person do, on the work tab. */
export function FunctionPage({ navigation, modalWithMessage }: Props) {
  const groups = useFeatures();
  // Never set back, and it needn't be: it is looked at only while there are no groups, so features
  // that arrive later take over from the failure note.
  const [isMissing, setMissing] = useState(false);
  const { bottom } = useInsets();

  useEffect(() => {
    // The tabs have asked for it already; here it only matters whether anything comes.
    if (!HomeModulesService.getModulesData()) {
      // A failure at the start only changes what the page shows; unlike a failed pull, it doesn't
      // lead the person elsewhere.
      HomeModulesService.getModulesRequest().catch(() => setMissing(true));
    }
  }, []);

  const load = async () => {
    LoadingManager.start();
    try {
      await HomeModulesService.getModulesRequest(false);
    } catch (error) {
      setMissing(true);
      // Passed on so that each caller can decide: a pull hands the error to `punchInstead`, the
      // retry button drops it.
      throw error;
    } finally {
      // Runs after a failure as well, or the loading sign would stay over the page.
      LoadingManager.done();
    }
  };
  const refresh = () => load().catch(punchInstead);

  // Keeps the same function between renders, which lets the memoised tiles skip drawing again.
  const open = useCallback((feature: Feature) => openFeature(feature, modalWithMessage), [modalWithMessage]);

  return (
    <View style={styles.page}>
      <Header
        start={<TenantSwitch navigation={navigation} />}
        title={t('mobile.module.home.tab.functionality')}
      />
      <ScrollView
        contentContainerStyle={{ paddingBottom: 24 + bottom }}
        refreshControl={pullToRefresh(refresh)}
        showsVerticalScrollIndicator={false}
      >
        {groups?.length ? (
          <>
            <CommonFeatures groups={groups} onOpen={open} />
            <FeatureGrid groups={groups} onOpen={open} />
          </>
        ) : groups ? (
          <EmptyNote
            emptyIcon="empty"
            emptySubTitle={t('mobile.module.home.work.noconfig.hint')}
            emptyTitle={t('mobile.module.home.work.noconfig')}
          />
        ) : isMissing ? (
          <EmptyNote
            action={{
              title: t('mobile.ui.screen.retry'),
              // The failure note is still on screen after another failed try, so there is nothing
              // more to tell.
              onPress: () => load().catch(() => {}),
            }}
            emptyIcon="network_error"
            emptySubTitle={t('mobile.module.home.work.failed.hint')}
            emptyTitle={t('mobile.module.home.work.failed')}
          />
        ) : (
          <GridPlaceholder />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
});
