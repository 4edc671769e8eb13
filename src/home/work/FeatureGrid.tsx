/*
 * Draws groups of features as cards of tiles, each tile with an icon, a name and, where something
 * waits, a badge. `FeatureGrid` makes a card for each group; the card reads the badges once and
 * hands each tile its own number. A press goes back up through `onOpen`, so nothing here knows how
 * a feature opens. The placeholder uses the same card and tile styles, which keeps the layout
 * alike while the features load.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Pulse } from '@/ui/layout/Pulse';
import { cardStyle, textSize, vars } from '@/ui/theme';
import { useBadges } from '../services/badges';
import type { Feature, FeatureGroup } from '../services/features';
import { FeatureIcon } from './FeatureIcon';
import '../texts';

/** Approvals pile up; whoever has more than this many needs no exact number. */
const MOST_APPROVALS = 99;

/** The mobile platform's counts are shown as they are. */
const badgeText = ({ Id, module }: Feature, count: number): string =>
  Id === 'S010070' && !module && count > MOST_APPROVALS ? `${MOST_APPROVALS}+` : String(count);

interface TileProps {
  feature: Feature;
  /**
   * Zero means that nothing waits: no badge is drawn and the spoken label is the name alone.
   */
  badge: number;
  isNarrow?: boolean;
  onOpen: (feature: Feature) => void;
}

/**
 * `memo` compares the props one by one, so a tile is drawn again only when one of them changes.
 * That works only if the caller passes the same `onOpen` function each time; `FunctionPage` keeps
 * it with `useCallback`.
 */
const FeatureTile = memo(function FeatureTile({ feature, badge, isNarrow, onOpen }: TileProps) {
  const { Id, Name, icon } = feature;
  const press = useSinglePress(() => onOpen(feature));
  // One text for both the badge and the spoken label. For 'S010070' without a module 120 becomes
  // '99+' while 99 stays '99'; with a module 120 stays '120'.
  const count = badgeText(feature, badge);
  return (
    <Touchable
      accessibilityLabel={badge > 0 ? t('mobile.module.home.work.waiting', { name: Name, count }) : Name}
      onPress={press}
      style={[styles.tile, isNarrow && styles.narrow]}
    >
      <View>
        <FeatureIcon code={Id} picture={icon} />
        {badge > 0 && (
          <View style={styles.badge}>
            <AppText allowFontScaling={false} style={styles.count}>
              {count}
            </AppText>
          </View>
        )}
      </View>
      <AppText numberOfLines={2} style={[styles.name, isNarrow && styles.narrowName]}>
        {Name}
      </AppText>
    </Touchable>
  );
});

interface CardProps {
  /**
   * An empty title leaves out the whole heading, and the link with it.
   */
  title: string;
  /** Beside the title. */
  link?: ReactNode;
  features: readonly Feature[];
  /** Four to a row instead of three. */
  isNarrow?: boolean;
  onOpen: (feature: Feature) => void;
}

/** A group of features, with what waits in each. */
export function FeatureCard({ title, link, features, isNarrow, onOpen }: CardProps) {
  // Badges are looked up by `Id`, and a feature without an entry counts as 0. A feature sent twice
  // shows the same number on both tiles; its place in the list keeps their keys apart.
  const badges = useBadges();
  return (
    <View style={styles.group}>
      {title !== '' && (
        <View style={styles.heading}>
          <AppText accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          {link}
        </View>
      )}
      <View style={styles.tiles}>
        {features.map((feature, place) => (
          <FeatureTile
            badge={badges.get(feature.Id) ?? 0}
            feature={feature}
            isNarrow={isNarrow}
            // biome-ignore lint/suspicious/noArrayIndexKey: a feature may be sent twice
            key={`${feature.Id} ${place}`}
            onOpen={onOpen}
          />
        ))}
      </View>
    </View>
  );
}

interface GridProps {
  groups: readonly FeatureGroup[];
  onOpen: (feature: Feature) => void;
}

/**
 * Groups keep the order they came in, and an empty list draws nothing. The position is part of the
 * key because two groups with the same key would otherwise clash.
 */
export function FeatureGrid({ groups, onOpen }: GridProps) {
  return groups.map(({ key, title, features }, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: so may a group
    <FeatureCard features={features} key={`${key} ${at}`} onOpen={onOpen} title={title} />
  ));
}

/** Stands where the features will be. */
export function GridPlaceholder() {
  // Twelve tiles at a third of the width make four rows. Screen readers get one label and the busy
  // state for the whole card.
  return (
    <View aria-busy accessibilityLabel={t('mobile.module.home.functions.loading')} style={styles.group}>
      <Pulse>
        <View style={[styles.grey, styles.greyTitle]} />
        <View style={styles.tiles}>
          {Array.from({ length: 12 }, (_, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they are all the same
            <View key={place} style={styles.tile}>
              <View style={[styles.grey, styles.greyIcon]} />
              <View style={[styles.grey, styles.greyName]} />
            </View>
          ))}
        </View>
      </Pulse>
    </View>
  );
}

/**
 * A tile takes 33.33% of the width, so three fit in a row without passing 100%; `narrow` comes
 * later in the style list and replaces that with 25%, for four. The badge starts 34 into an icon
 * 48 wide, so it covers the last 14 and runs on past the edge. With a height and least width of 20
 * and a radius of 10 it is round for one digit and stretches for '99+'. As its height is fixed,
 * its text doesn't grow with the phone's font size.
 */
const styles = StyleSheet.create({
  group: { ...cardStyle, marginTop: 12, paddingTop: 14, paddingBottom: 6 },
  heading: {
    marginHorizontal: vars.$page_horizontal_space,
    marginBottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1, fontSize: textSize.heading, fontWeight: 'bold', color: vars.$title_text_color },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    width: '33.33%',
    minHeight: 104,
    paddingTop: 10,
    paddingBottom: 8,
    borderRadius: vars.$card_radius,
    alignItems: 'center',
  },
  narrow: { width: '25%' },
  name: { marginTop: 8, paddingHorizontal: 6, fontSize: textSize.note, lineHeight: 17, textAlign: 'center' },
  narrowName: { paddingHorizontal: 2, fontSize: textSize.caption },
  badge: {
    position: 'absolute',
    top: -7,
    start: 34,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 5,
    borderWidth: 1.5,
    borderColor: vars.$G_color_home_white,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_errorColor,
  },
  count: { fontSize: 11, lineHeight: 14, fontWeight: 'bold', color: '#fff' },
  grey: { backgroundColor: vars.$quiet_color },
  greyTitle: {
    width: 96,
    height: 18,
    marginHorizontal: vars.$page_horizontal_space,
    marginBottom: 12,
    borderRadius: 6,
  },
  greyIcon: { width: 48, height: 48, borderRadius: 14 },
  greyName: { width: 56, height: 12, marginTop: 12, borderRadius: 4 },
});
