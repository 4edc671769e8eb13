/*
 * Lists people page by page for a search text and hands the one pressed to the caller. `usePaged`
 * fetches the pages through the service, `PagedList` draws them, and every person becomes a
 * memoised row with avatar, name, number and unit. The row marks the part of the name or number
 * that fits the search by itself, without help from the service.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { convertBase64ToImage } from '@/core/common';
import { t } from '@/core/i18n';
import { usePaged } from '@/core/paged';
import { AppText, DividerLine, HighlightText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { PagedList } from '@/ui/lists/PagedList';
import { EmployeeAvatar } from '@/ui/media/avatar';
import { textSize, vars } from '@/ui/theme';
import { StoreSupportService, type SupportPerson } from '../services/StoreSupportService';
import '../texts';

interface Props {
  /** '' lists everybody. */
  search: string;
  onChoose(person: SupportPerson): void;
}

/** The search ignores case, the highlighting doesn't. */
function asWrittenIn(text: string, search: string): string {
  // For 'Mia Zhou' and 'mia' the match is at 0, so the slice gives 'Mia', spelled as the
  // highlighting needs it. Without a match the result is empty. An empty search is found at 0 and
  // also gives an empty slice, so nothing is marked.
  const at = text.toLowerCase().indexOf(search.toLowerCase());
  return at < 0 ? '' : text.slice(at, at + search.length);
}

/**
 * `memo` compares the props by identity, so rows are spared only while the caller passes the same
 * `onChoose` on each render. A person without `imageValue` skips the conversion, and one without a
 * number has the name stand in as the avatar's id.
 */
const PersonRow = memo(function PersonRow({ person, search, onChoose }: Props & { person: SupportPerson }) {
  const { trueName, employeeId, unitName, imageValue } = person;
  return (
    <Touchable
      accessibilityLabel={[trueName, employeeId, unitName].join(', ')}
      activeOpacity={1}
      onPress={useSinglePress(() => onChoose(person))}
      style={styles.row}
      underlayColor={vars.$quiet_color}
    >
      <EmployeeAvatar
        actor={imageValue && convertBase64ToImage(imageValue).uri}
        actorCacheFalse
        EmpID={employeeId || trueName}
        EmpName={trueName}
        EnglishName={trueName}
        style={styles.avatar}
      />
      <View style={styles.texts}>
        <View style={styles.names}>
          <HighlightText fullText={trueName} mapText={asWrittenIn(trueName, search)} style={styles.name} />
          <HighlightText
            fullText={employeeId}
            mapText={asWrittenIn(employeeId, search)}
            style={styles.number}
          />
        </View>
        <AppText style={styles.unit}>{unitName}</AppText>
      </View>
    </Touchable>
  );
});

/** Those who can be lent to another unit, page by page. */
export function PersonList({ search, onChoose }: Props) {
  // The search text comes back to `load` as its first argument, next to the page and the tag. Rows
  // are told apart by `personId`, not by the employee number on show.
  const persons = usePaged<string, SupportPerson>(search, {
    load: (text, { page, tag }) => StoreSupportService.getPersons(text, page, tag),
    idOf: ({ personId }) => personId,
  });
  return (
    <PagedList
      canRefresh={false}
      empty={{
        title: t('mobile.module.storesupport.noperson'),
        text: t('mobile.module.storesupport.emptyperson.title'),
      }}
      ItemSeparatorComponent={DividerLine}
      paged={persons}
      renderRow={(person) => <PersonRow onChoose={onChoose} person={person} search={search} />}
    />
  );
}

/**
 * In a narrow row the name shrinks while the number keeps its full width.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 11, gap: 12, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 44, height: 44, borderRadius: 22 },
  texts: { flex: 1, gap: 2 },
  names: { flexDirection: 'row', gap: 8 },
  name: { flexShrink: 1, fontSize: textSize.large, lineHeight: 22, color: vars.$title_text_color },
  number: { flexShrink: 0, fontSize: textSize.large, lineHeight: 22, color: vars.$quiet_text_color },
  unit: { fontSize: textSize.small, lineHeight: 19, color: vars.$quiet_text_color },
});
