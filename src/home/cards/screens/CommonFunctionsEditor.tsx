/*
 * Lets a person pick the functions to keep at hand: chosen ones stand above with empty slots
 * behind them, the others below. divide splits the groups from the route into these two lists, and
 * add and remove return both lists anew, so that they change together in one state. Nothing is
 * stored until save is pressed; going back drops the changes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { StorageError } from '@/core/db';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { COMMON, setLocalCommon } from '@/home/services/localFunctions';
import { FeatureIcon } from '@/home/work';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import '../icons';
import { add, type CommonFunction, divide, remove, SLOTS } from '../services/commonFunctions';
import '../texts';
import '../../texts';

/** Up to four functions of the work page that the person wants at hand. */
export default function CommonFunctionsEditor({ navigation, route }: ScreenProps<'CommonFunctionsEditor'>) {
  const { bottom } = useInsets();
  const { dataSource, refreshCallback } = route.params;
  // divide runs only on the first render. Another dataSource in the route later on does not touch
  // what the person has picked since.
  const [functions, setFunctions] = useState(() => divide(dataSource));
  const { common, others } = functions;

  const save = () => {
    try {
      // Storing comes first, since it can fail: only after it has worked are the caller told and
      // the page closed. On a StorageError the page stays open with the choice intact. The store
      // gets a copy of the list, not the one held in state.
      setLocalCommon({ groupId: COMMON, ModuleList: [...common] });
    } catch (error) {
      // The person has been told, and can try again.
      if (error instanceof StorageError) return;
      // Any other error is not one the person was told about, so it must not be swallowed here.
      throw error;
    }
    refreshCallback?.();
    navigation.goBack();
  };

  // The key of a tile below counts how often its Id still comes from its own place to the end. For
  // A, B, A the keys are "A 2", "B 1" and "A 1". Taking away a tile further up changes none of the
  // keys after it, so those tiles stay mounted as they move. The empty slots above fill up to
  // SLOTS; if more functions than that were chosen, the length is negative and Array.from makes
  // none.
  return (
    <View style={styles.page}>
      <Header
        actions={[{ title: t('mobile.module.common.save'), onPress: save }]}
        onBack={() => navigation.goBack()}
        title={t('mobile.module.home.work.editor')}
      />
      <ScrollView contentContainerStyle={{ paddingBottom: bottom + 16 }}>
        <AppText accessibilityRole="header" style={styles.heading}>
          {t('mobile.module.home.work.localcommon')}
        </AppText>
        <View style={styles.tiles}>
          {common.map((item) => (
            <Tile
              icon="clear"
              item={item}
              key={item.Id}
              label={t('mobile.module.home.work.remove', { name: item.Name })}
              onPress={() => setFunctions(remove(functions, item))}
            />
          ))}
          {Array.from({ length: SLOTS - common.length }, (_, slot) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: empty slots are all alike
            <View key={slot} style={styles.cell}>
              <View style={[styles.tile, styles.slot]} />
            </View>
          ))}
        </View>
        <AppText accessibilityRole="header" style={styles.heading}>
          {t('mobile.module.home.work.localall')}
        </AppText>
        <View style={styles.tiles}>
          {others.map((item, place) => (
            <Tile
              disabled={common.length >= SLOTS}
              icon="add_account"
              item={item}
              // A function may stand in two groups. By their places, those that move up would be new, and miss quick presses.
              key={`${item.Id} ${others.slice(place).filter(({ Id }) => Id === item.Id).length}`}
              label={t('mobile.module.home.work.add', { name: item.Name })}
              onPress={() => setFunctions(add(functions, item))}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The caller gives the tile its meaning through icon, label and onPress: the same tile removes
 * above and adds below. disabled is used for adding once all slots are taken.
 */
interface TileProps {
  item: CommonFunction;
  icon: string;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * The picture and name do not take the press themselves. A Touchable laid over the whole cell
 * does, so the target is much larger than the small sign, and its label says what a press will do.
 */
function Tile({ item, icon, label, disabled, onPress }: TileProps) {
  return (
    <View style={styles.cell}>
      <View style={styles.tile}>
        <FeatureIcon code={item.Id} picture={item.icon} size={40} />
        <AppText allowFontScaling={false} numberOfLines={2} style={styles.name}>
          {item.Name}
        </AppText>
      </View>
      <Touchable
        accessibilityLabel={label}
        disabled={disabled}
        onPress={onPress}
        style={[styles.press, disabled && styles.full]}
      >
        <Icon name={icon} size={20} />
      </Touchable>
    </View>
  );
}

/**
 * Cells of 25% put four in a row. The tile starts 14 below the top of its cell, while the sign
 * starts at 6 and is 20 high, so it sits across the tile's upper edge. At the side, end: -6 and
 * the padding of 6 cancel out: the sign ends with the cell, 4 beyond the tile. slot comes after
 * tile in the array and must unset its shadow and background.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_ground_color },
  heading: {
    marginTop: 20,
    marginBottom: 4,
    marginHorizontal: vars.$page_horizontal_space,
    fontSize: textSize.heading,
    fontWeight: 'bold',
    color: vars.$title_text_color,
  },
  tiles: { paddingHorizontal: 8, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', paddingTop: 14, paddingHorizontal: 4 },
  tile: {
    height: 92,
    borderRadius: vars.$card_radius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
    boxShadow: vars.$card_shadow,
  },
  slot: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#C9D1CC',
    backgroundColor: 'transparent',
    boxShadow: undefined,
  },
  name: { marginTop: 4, fontSize: textSize.caption, lineHeight: 15, textAlign: 'center' },
  /** All of the tile, with the sign in its corner. */
  press: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 4,
    end: -6,
    padding: 6,
    alignItems: 'flex-end',
  },
  full: { opacity: 0.3 },
});
