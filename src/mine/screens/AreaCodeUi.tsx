import { useState } from 'react';
import { Keyboard, SectionList, StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { AppTextInput } from '@/ui/forms/inputs';
import { EmptyNote } from '@/ui/layout/EmptyDataView';
import { Header } from '@/ui/layout/Header';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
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
  return used.length > 0 ? [recent, ...areaSections()] : areaSections();
}

export default function AreaCodeUi({ navigation, route }: ScreenProps<'AreaCodeUi' | 'AreaCodeUiNewUI'>) {
  const [query, setQuery] = useState('');
  const isSearching = query.trim() !== '';
  const found = isSearching ? searchAreas(query) : undefined;

  const back = () => {
    Keyboard.dismiss();
    navigation.goBack();
  };
  const choose = (area: AreaCode) => {
    keepUsedArea(area);
    route.params?.selectCallback?.(area.areaCode);
    back();
  };

  return (
    <View style={styles.page}>
      <Header onBack={back} title={t('mobile.module.forgetpwd.title')} />
      <View style={styles.search}>
        <Icon name="search" size={20} />
        <AppTextInput
          autoCapitalize="none"
          clearButtonMode="never"
          onChangeText={setQuery}
          placeholder={t('mobile.module.workhourreport.search')}
          returnKeyType="search"
          style={styles.input}
          value={query}
        />
        {query !== '' && (
          <Touchable
            accessibilityLabel={t('mobile.module.forgetpwd.clear')}
            hitSlop={10}
            onPress={() => setQuery('')}
          >
            <Icon name="delete_history" size={20} />
          </Touchable>
        )}
      </View>
      {found?.length === 0 ? (
        <EmptyNote emptyIcon="empty" emptyTitle={t('mobile.module.forgetpwd.nosearchresult')} />
      ) : (
        <SectionList<AreaCode, AreaSection>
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$main_page_bg_color },
  search: {
    minHeight: 40,
    marginHorizontal: 18,
    marginVertical: 10,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 20,
    backgroundColor: vars.$quiet_color,
  },
  input: { flex: 1, minWidth: 0, height: 40, marginEnd: 0, fontSize: 16 },
  heading: {
    paddingHorizontal: 18,
    paddingVertical: 6,
    fontSize: 13,
    lineHeight: 18,
    color: vars.$quiet_text_color,
    backgroundColor: vars.$quiet_color,
  },
  row: { minHeight: 48, paddingHorizontal: 18, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, paddingVertical: 6, fontSize: 16, lineHeight: 22 },
  code: { fontSize: 16, color: vars.$quiet_text_color },
});
