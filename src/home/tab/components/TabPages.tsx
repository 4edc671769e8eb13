import { memo, use, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Navigation } from '@/core/routes';
import { Covered } from '@/ui/DialogHost';
import { setInert } from '@/ui/focus';
import type { TabItem, TabKey } from '../tabs';

interface Props {
  tabs: readonly TabItem[];
  selected: TabKey;
  navigation: Navigation;
}

/** Each page is drawn from its first visit on and keeps its place while another one is shown. */
export function TabPages({ tabs, selected, navigation }: Props) {
  const [visited, setVisited] = useState<readonly TabKey[]>([selected]);
  if (!visited.includes(selected)) setVisited([...visited, selected]);
  return (
    <View style={styles.pages}>
      {tabs.map((item) =>
        visited.includes(item.key) || item.key === selected ? (
          <TabPage item={item} key={item.key} navigation={navigation} shown={item.key === selected} />
        ) : null,
      )}
    </View>
  );
}

function TabPage({ item, shown, navigation }: { item: TabItem; shown: boolean; navigation: Navigation }) {
  const view = useRef<View>(null);
  const isScreenCovered = use(Covered);
  useLayoutEffect(() => setInert(view.current, !shown), [shown]);
  return (
    <View
      importantForAccessibility={shown ? 'auto' : 'no-hide-descendants'}
      ref={view}
      style={[StyleSheet.absoluteFill, !shown && styles.hidden]}
    >
      <Covered value={isScreenCovered || !shown}>
        <Content item={item} navigation={navigation} />
      </Covered>
    </View>
  );
}

/** A press on the bar draws no page anew. */
const Content = memo(function Content({
  item: { Page },
  navigation,
}: {
  item: TabItem;
  navigation: Navigation;
}) {
  return <Page navigation={navigation} />;
});

const styles = StyleSheet.create({
  pages: { flex: 1 },
  hidden: { display: 'none' },
});
