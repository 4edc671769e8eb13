/*
 * Lets a person choose a calling code from a list in sections or by searching. Without a search
 * the list starts with the codes used before; with one, the matches form a single section without
 * a heading. A choice is remembered, handed to the caller's `selectCallback` and followed by going
 * back.
 */
import { useState } from 'react';
import { Keyboard, SectionList, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { SearchField } from '@/ui/controls/SearchField';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { EmptyNote } from '@/ui/layout/EmptyDataView';
import { Header } from '@/ui/layout/Header';
import { useInsets } from '@/ui/layout/insets';
import { textSize, vars } from '@/ui/theme';
import {
  type AreaCode,
  type AreaSection,
  areaSections,
  keepUsedArea,
  nameOf,
  searchAreas,
  usedAreas,
} from '../services/areaCodes';
import '../texts';

/** The calling codes of all countries and regions, those used before first. */
function allSections(): AreaSection[] {
  const used = usedAreas();
  const recent = { key: t('mobile.module.forgetpwd.region'), data: used };
  // Without codes used before, the section for them is left out, so its heading never stands above
  // nothing.
  return used.length > 0 ? [recent, ...areaSections()] : areaSections();
}

export default function AreaCodeUi({ navigation, route }: ScreenProps<'AreaCodeUi' | 'AreaCodeUiNewUI'>) {
  const { bottom } = useInsets();
  const [query, setQuery] = useState('');
  // Spaces alone don't count as a search, so the full list stays.
  const isSearching = query.trim() !== '';
  // Undefined means no search, and an empty array means a search without matches. The note about
  // no results depends on that difference.
  const found = isSearching ? searchAreas(query) : undefined;

  const back = () => {
    Keyboard.dismiss();
    navigation.goBack();
  };
  // The caller gets the code before the screen closes, so it is already there when he sees his own
  // page again. Opened without parameters, the screen just remembers the choice and goes back.
  const choose = (area: AreaCode) => {
    keepUsedArea(area);
    route.params?.selectCallback?.(area.areaCode);
    back();
  };

  return (
    <View style={styles.page}>
      <Header borderless onBack={back} title={t('mobile.module.forgetpwd.title')} />
      <SearchField onChangeText={setQuery} value={query} />
      {found?.length === 0 ? (
        <EmptyNote emptyIcon="empty" emptyTitle={t('mobile.module.forgetpwd.nosearchresult')} />
      ) : (
        <SectionList<AreaCode, AreaSection>
          contentContainerStyle={{ paddingBottom: bottom }}
          initialNumToRender={20}
          ItemSeparatorComponent={DividerLine}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          keyExtractor={({ areaCode, englishName }) => `${areaCode} ${englishName}`}
          renderItem={({ item: area }) => (
            <Touchable
              accessibilityLabel={`${nameOf(area)}, +${area.areaCode}`}
              activeOpacity={1}
              onPress={() => choose(area)}
              style={styles.row}
              underlayColor={vars.$quiet_color}
            >
              <AppText style={styles.name}>{nameOf(area)}</AppText>
              <AppText style={styles.code}>{`\u200e+${area.areaCode}`}</AppText>
            </Touchable>
          )}
          renderSectionHeader={({ section: { key } }) =>
            key ? <AppText style={styles.heading}>{key}</AppText> : <View />
          }
          sections={found ? [{ key: '', data: found }] : allSections()}
          stickySectionHeadersEnabled
        />
      )}
    </View>
  );
}

/**
 * The headings stick to the top while rows scroll beneath them, so they need a background of their
 * own. Rows have a minimum height, which lets a long name wrap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$G_color_white },
  heading: {
    paddingHorizontal: 18,
    paddingVertical: 6,
    fontSize: textSize.note,
    lineHeight: 18,
    color: vars.$quiet_text_color,
    backgroundColor: vars.$quiet_color,
  },
  row: { minHeight: 48, paddingHorizontal: 18, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, paddingVertical: 6, fontSize: textSize.large, lineHeight: 22 },
  code: { fontSize: textSize.large, color: vars.$quiet_text_color },
});
