import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { session } from '@/core/session';
import { useInsets, useScreenSize } from '@/ui/insets';
import { Pager, type PagerHandle } from '@/ui/Pager';
import { Picture } from '@/ui/picture';
import { AppText } from '@/ui/text';
import { Touchable } from '@/ui/touchable';
import '../pictures';
import '../texts';

const pages = [
  { picture: 'page_1_1', title: 'muiltyclockway', text: 'anyenvironment' },
  { picture: 'page_2_1', title: 'muiltytypes', text: 'anyscenarios' },
];

/** The slides that introduce the app. Skip and the last page's button both call `click`. */
export function GuidePages({ click }: { click: () => void }) {
  const { width, height } = useScreenSize();
  const { top, bottom } = useInsets();
  const [at, setAt] = useState(0);
  const slides = useRef<PagerHandle>(null);
  const last = at === pages.length - 1;
  const size = Math.min((width * 362) / 375, height * 0.55);

  return (
    <View style={styles.page}>
      <Pager onPage={setAt} ref={slides} width={width}>
        {pages.map(({ picture, title, text }, page) => (
          <View
            aria-hidden={page !== at}
            key={picture}
            style={[styles.slide, { width, paddingTop: top + 22 }]}
          >
            <Picture name={picture} size={size} />
            <AppText accessibilityRole="header" style={styles.title}>
              {t(`mobile.module.guide.${title}`)}
            </AppText>
            <AppText style={styles.text}>{t(`mobile.module.guide.${text}`)}</AppText>
          </View>
        ))}
      </Pager>
      <View style={[styles.bar, { paddingBottom: bottom + 16 }]}>
        <View style={styles.side}>
          {!last && <BarButton onPress={click} title={t('mobile.module.guide.skip')} />}
        </View>
        <View aria-hidden style={[styles.dots, session.isRTL && styles.reversed]}>
          {pages.map(({ picture }, page) => (
            <View key={picture} style={[styles.dot, page === at && styles.active]} />
          ))}
        </View>
        <View style={[styles.side, styles.end]}>
          {last ? (
            <BarButton onPress={click} title={t('mobile.module.guide.enter')} />
          ) : (
            <BarButton onPress={() => slides.current?.show(at + 1)} title={t('mobile.module.guide.next')} />
          )}
        </View>
      </View>
    </View>
  );
}

function BarButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={styles.button}>
      <AppText style={styles.buttonText}>{title}</AppText>
    </Touchable>
  );
}

const white = { color: '#fff', textAlign: 'center' } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#2FC5D2' },
  slide: { alignItems: 'center' },
  title: { ...white, marginTop: 32, paddingHorizontal: 24, fontSize: 28, fontWeight: 'bold' },
  text: { ...white, marginTop: 12, paddingHorizontal: 40, fontSize: 17, lineHeight: 26 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  side: { flex: 1, alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  dots: { flexDirection: 'row', gap: 8 },
  /** The pages run from left to right. */
  reversed: { flexDirection: 'row-reverse' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#97e2e8' },
  active: { backgroundColor: '#FFF' },
  button: { minHeight: 44, paddingHorizontal: 12, justifyContent: 'center' },
  buttonText: { ...white, fontSize: 17, fontWeight: '600' },
});
