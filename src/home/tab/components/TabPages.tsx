import { memo, use, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTexts } from '@/core/i18n';
import { setInert } from '@/ui/controls/focus';
import { Covered } from '@/ui/overlays/DialogHost';
import type { TabItem, TabKey, TabPageProps } from '../tabs';

interface Props extends TabPageProps {
  tabs: readonly TabItem[];
  selected: TabKey;
}

/** Each page is drawn from its first visit on and keeps its place while another one is shown. */
export function TabPages({ tabs, selected, ...page }: Props) {
  const [visited, setVisited] = useState<readonly TabKey[]>([selected]);
  if (!visited.includes(selected)) setVisited([...visited, selected]);
  return (
    <View style={styles.pages}>
      {tabs.map((item) =>
        visited.includes(item.key) || item.key === selected ? (
          <TabPage item={item} key={item.key} shown={item.key === selected} {...page} />
        ) : null,
      )}
    </View>
  );
}

function TabPage({ item, shown, ...page }: TabPageProps & { item: TabItem; shown: boolean }) {
  const view = useRef<View>(null);
  const isScreenCovered = use(Covered);
  useLayoutEffect(() => setInert(view.current, !shown), [shown]);
  return (
    <View
      accessibilityElementsHidden={!shown}
      collapsable={false}
      importantForAccessibility={shown ? 'auto' : 'no-hide-descendants'}
      ref={view}
      style={[StyleSheet.absoluteFill, !shown && styles.hidden]}
    >
      <Covered value={isScreenCovered || !shown}>
        <Content item={item} {...page} />
      </Covered>
    </View>
  );
}

/** A press on the bar draws no page anew. */
const Content = memo(function Content({ item: { Page }, ...page }: TabPageProps & { item: TabItem }) {
  useTexts();
  return <Page {...page} />;
});

const styles = StyleSheet.create({
  pages: { flex: 1 },
  // iOS unmounts what isn't displayed, and a web page would load anew at each visit.
  hidden: Platform.OS === 'ios' ? { opacity: 0 } : { display: 'none' },
});
