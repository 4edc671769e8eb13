/*
 * Lists the ways to punch as radio rows and reports the one tapped. `typeRows` turns the type
 * names from the route into rows; a tap gives the row to the route's `callback` and then closes
 * the page. Closing by the header calls nothing, so the earlier choice stands.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { allRows } from '@/core/paged';
import type { ScreenProps } from '@/core/routes';
import { type PunchType, punchTypeTitle } from '@/punch/core';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { PagedList } from '@/ui/lists/PagedList';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import { ways } from '../services/ways';
import '@/punch/texts';
import '../icons';

export interface PunchTypeRow {
  type: string;
  title: string;
  image: string;
  selected: boolean;
}

/** The known ways to punch, in the tenant's order. Without a current one the first counts as chosen. */
export function typeRows(punchTypes: readonly string[], currentType = punchTypes[0]): PunchTypeRow[] {
  // `flatMap` lets a type without a title vanish: of two types, one of them untitled, a single row
  // is left. The title is tested before `ways[type].icon` is read, so an unknown type can't fail
  // there.
  return (punchTypes as readonly PunchType[]).flatMap((type) => {
    const title = punchTypeTitle(type);
    return title ? [{ type, title, image: ways[type].icon, selected: type === currentType }] : [];
  });
}

/** Lets the person choose how to punch. */
export default function ClockTypeLists({ navigation, route }: ScreenProps<'ClockTypeLists'>) {
  const { bottom } = useInsets();
  const { punchTypes, currentType, callback } = route.params;
  // A default parameter steps in for undefined only, so an empty current type is turned into
  // undefined first. With no types at all the result is an empty list.
  const rows = typeRows(punchTypes, currentType || undefined);
  const choose = (row: PunchTypeRow) => {
    callback(row);
    navigation.goBack();
  };
  return (
    <View style={styles.page}>
      <Header
        actions={[
          { title: t('mobile.module.common.close'), icon: 'close', onPress: () => navigation.goBack() },
        ]}
        title={t('mobile.module.clock.new.clock.type')}
      />
      <PagedList
        canRefresh={false}
        contentContainerStyle={{ paddingBottom: bottom }}
        paged={allRows(rows, ({ type }) => type)}
        renderRow={(row) => (
          <Touchable
            accessibilityRole="radio"
            aria-checked={row.selected}
            onPress={() => choose(row)}
            style={styles.row}
          >
            <View style={styles.badge}>
              <Icon name={row.image} size={24} />
            </View>
            <AppText numberOfLines={1} style={styles.title}>
              {row.title}
            </AppText>
            {row.selected && <Icon name="pitch_on" size={22} />}
            <DividerLine style={styles.line} />
          </Touchable>
        )}
      />
    </View>
  );
}

/**
 * The divider starts at 18, the row's own padding, and so lines up with the badge. A radius of 24
 * on 48 by 48 makes that a circle.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  row: { height: 72, paddingHorizontal: 18, flexDirection: 'row', alignItems: 'center' },
  badge: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$quiet_color,
  },
  title: { flex: 1, marginHorizontal: 14, fontSize: textSize.title },
  line: { position: 'absolute', bottom: 0, start: 18, end: 0 },
});
