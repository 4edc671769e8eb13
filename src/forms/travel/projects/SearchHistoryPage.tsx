/*
 * Lists past search texts so that one can be run again or deleted. The texts come in with the
 * route, and the page keeps its own copy in state. A pick leaves the page and hands the text to
 * the opener's callback; a deletion shortens the copy on screen and the stored history, then tells
 * the opener that something changed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { ScreenProps } from '@/core/routes';
import { Touchable } from '@/ui/controls/touchable';
import { EmptyState } from '@/ui/layout/LoadState';
import { Screen } from '@/ui/layout/Screen';
import { Section } from '@/ui/layout/Section';
import { ListRow } from '@/ui/lists/ListRow';
import { Icon } from '@/ui/media/icon';
import { searchHistory } from './projectCodes';
import '../texts';

export default function SearchHistoryPage({
  navigation,
  route: { params },
}: ScreenProps<'SearchHistoryPage'>) {
  // The params set this state at the first render only, so a later change of them does not reach
  // the list and remove has to shorten it itself.
  const [texts, setTexts] = useState(params?.searchHistoryData ?? []);
  const choose = (text: string) => {
    navigation.goBack();
    params.onPick?.(text);
  };
  const remove = (text: string) => {
    // Texts serve as row keys and as what is deleted, so they must be distinct; equal ones would
    // all go at once.
    setTexts(texts.filter((other) => other !== text));
    searchHistory.remove(text);
    params.onChange?.();
  };
  return (
    <Screen onBack={() => navigation.goBack()} title={t('mobile.module.onbusiness.searchhistorybartitle')}>
      {texts.length === 0 && (
        <EmptyState
          text={t('mobile.module.onbusiness.emptydetailtext')}
          title={t('mobile.module.onbusiness.emptytitle')}
        />
      )}
      <Section>
        {texts.map((text) => (
          <View key={text} style={styles.row}>
            <View style={styles.text}>
              <ListRow arrow={false} icon="search" onPress={() => choose(text)} title={text} />
            </View>
            <Touchable
              accessibilityLabel={t('mobile.apply.deleteitem', { title: text })}
              onPress={() => remove(text)}
              style={styles.remove}
            >
              <Icon name="delete_history" size={20} />
            </Touchable>
          </View>
        ))}
      </Section>
    </Screen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
  remove: { padding: 14 },
});
