/*
 * Stacks the bar, the greeting and the cards in one ScrollView. Its position feeds `scrolled`,
 * from which the bar and the punch button take their looks, and `snap`, which settles the
 * greeting. The list of offered cards decides what is drawn below, and each drawn card leaves its
 * handle in a map, so that a pull or `Renewal` can reload the list and the cards together.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Disposer } from '@/core/disposer';
import { on } from '@/core/events';
import { t } from '@/core/i18n';
import type { Navigation } from '@/core/routes';
import {
  arrangeCards,
  CardBoundary,
  type CardHandle,
  CardLoadingView,
  homeCards,
  useOfferedCards,
} from '@/home/cards';
import { Button } from '@/ui/controls/Button';
import { anotherTry, TapTarget } from '@/ui/controls/taps';
import { Picture } from '@/ui/media/picture';
import '@/ui/media/pictures';
import { AppText } from '@/ui/controls/text';
import { pullToRefresh } from '@/ui/lists/refresh';
import { cardStyle, textSize } from '@/ui/theme';
import '../texts';
import { HomeGreeting } from './HomeGreeting';
import { GREETING, HomeNavBar } from './HomeNavBar';
import { Renewal } from './Renewal';
import { useSnap } from './useSnap';

/** The cards that the tenant has for the person, in the person's order. */
export function NativeHomePage({ navigation }: { navigation: Navigation }) {
  // One value for the life of the page: the bar adds its listener to it and derives its colours
  // and opacities from it.
  const [scrolled] = useState(() => new Animated.Value(0));
  const [isRefreshing, setRefreshing] = useState(false);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Kept in a ref, since a card that comes or goes here needn't draw the page again. The key is
  // the card's id.
  const cards = useRef(new Map<string, CardHandle>());
  const page = useRef<ScrollView>(null);
  const snap = useSnap(page, GREETING);
  const offered = useOfferedCards();

  // The handles are read at the moment of the call, so only cards then on the page are asked. The
  // list and the cards load side by side, and the promise resolves when the last is done. A pull
  // passes true, a renewal false.
  const refresh = async (isFresh: boolean) => {
    const loads = [...cards.current.values()].map((card) => card.pullDownRefresh(isFresh));
    await Promise.all([offered.reload(isFresh), ...loads]);
  };
  const pull = async () => {
    setRefreshing(true);
    await refresh(true);
    setRefreshing(false);
  };

  useEffect(() => {
    // The events may carry a value, such as the tenant's name, but the reducer ignores it and just
    // counts up, which is enough to draw anew.
    const all = new Disposer();
    // Texts and answers follow: whoever draws anew asks in the new language, or the new tenant.
    all.add(on('switchTenant', redraw), on('EMPLOYEE_KNOWN', redraw));
    return () => all.dispose();
  }, []);

  // The order isn't held in state: `arrangeCards` works it out in each draw, so a plain redraw
  // brings in what was chosen.
  const choose = () => navigation.navigate('HomeConfig', { callback: redraw });
  const content = () => {
    // A list at hand goes before an error, so the cards stay while there is one to show.
    if (offered.data) {
      // Drops cards that are switched off and ids that the app has no card for. The second check
      // is what makes the lookup below certain to find one.
      const shown = arrangeCards(offered.data).filter(({ id, flag }) => flag && homeCards[id]);
      if (shown.length === 0) return <NoCards onPress={choose} />;
      return (
        <>
          {shown.map(({ id }) => {
            const Card = homeCards[id]!;
            return (
              <CardBoundary key={id} name={id}>
                <Card
                  navigation={navigation}
                  ref={(card) => {
                    // The function is new in each draw, so React calls the old one with null and
                    // then the new one with the card: the entry goes and comes straight back. A
                    // card that has left the page is not set again.
                    if (card) cards.current.set(id, card);
                    else cards.current.delete(id);
                  }}
                />
              </CardBoundary>
            );
          })}
          <Button
            onPress={choose}
            style={styles.choose}
            title={t('mobile.module.home.cards.choose')}
            variant="text"
          />
        </>
      );
    }
    // Only undefined means that nothing failed. Without a list and without an error the first load
    // is still under way, and placeholders show.
    if (offered.error !== undefined) return <ListFailed onPress={() => offered.reload()} />;
    return [0, 1, 2].map((card) => (
      <View key={card} style={styles.loading}>
        <CardLoadingView />
      </View>
    ));
  };

  // The order of the children counts: the bar must stay first, as `stickyHeaderIndices` names
  // index 0, and the greeting must follow it, as the snap offset is its height.
  return (
    <ScrollView
      contentContainerStyle={styles.column}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Browsers tell the last position once more a moment later: 0 if the tab is hidden by then.
        if (layoutMeasurement.height === 0) return;
        // Moves the bar without drawing the page again. At 44 of the greeting's 88 the bar is half
        // folded.
        scrolled.setValue(contentOffset.y);
        snap(contentOffset.y);
      }}
      ref={page}
      refreshControl={pullToRefresh(pull, isRefreshing)}
      // At 16 browsers leave out a last position now and then, and tell it too late for a change of tab.
      scrollEventThrottle={1}
      scrollsToTop={false}
      showsVerticalScrollIndicator={false}
      // The greeting shows whole or not at all.
      snapToEnd={false}
      snapToOffsets={[0, GREETING]}
      stickyHeaderIndices={[0]}
      style={styles.page}
    >
      <HomeNavBar scrolled={scrolled} />
      <HomeGreeting />
      <View style={styles.cards}>
        <Renewal renew={() => void refresh(false)} />
        {content()}
      </View>
    </ScrollView>
  );
}

interface ButtonProps {
  onPress: () => void;
}

/**
 * For a list that did come, but with nothing in it to show. The press event isn't passed on.
 */
function NoCards({ onPress }: ButtonProps) {
  return (
    <View style={styles.notice}>
      <Picture name="empty" />
      <AppText style={styles.noticeText}>{t('mobile.module.home.noModule.desc')}</AppText>
      <Button
        onPress={() => onPress()}
        title={t('mobile.module.home.noModule.goSetting')}
        variant="secondary"
      />
    </View>
  );
}

/**
 * Kept apart from `NoCards`, so that a failed load doesn't look like a choice of no cards.
 */
function ListFailed({ onPress }: ButtonProps) {
  return (
    <View style={styles.notice}>
      <Picture name="network_error" />
      <AppText style={styles.noticeText}>{t('mobile.module.home.list.failed')}</AppText>
      <TapTarget value={anotherTry}>
        <Button onPress={() => onPress()} title={t('mobile.module.home.list.retry')} variant="secondary" />
      </TapTarget>
    </View>
  );
}

/**
 * `flexGrow` lets the column fill the screen when the cards are few, and still grow beyond it when
 * they are many.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { flexGrow: 1 },
  cards: { gap: 12, paddingTop: 8, paddingBottom: 16 },
  loading: { ...cardStyle, paddingVertical: 8 },
  notice: { ...cardStyle, paddingVertical: 32, alignItems: 'center' },
  noticeText: {
    marginVertical: 16,
    marginHorizontal: 32,
    fontSize: textSize.large,
    lineHeight: 23,
    textAlign: 'center',
  },
  choose: { alignSelf: 'center' },
});
