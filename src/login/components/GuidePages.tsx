/*
 * Shows the introduction as pages that can be swiped or stepped through with a button. The pager
 * reports the page in view, and that number alone drives the dots, the button's title and action,
 * and whether Skip is there. The button only asks the pager to move; the number follows when the
 * pager reports back.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/controls/text';
import { useInsets, useScreenSize } from '@/ui/layout/insets';
import { Pager, type PagerHandle } from '@/ui/layout/Pager';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import '../pictures';
import '../texts';

/**
 * `picture` has to be a name registered in `../pictures`, and it also serves as the React key, so
 * it must be unique. `title` and `text` are the endings of text keys and must match those letter
 * for letter.
 */
const pages = [
  { picture: 'page_1_1', title: 'muiltyclockway', text: 'anyenvironment' },
  { picture: 'page_2_1', title: 'muiltytypes', text: 'anyscenarios' },
];

/** The height of the dots and the buttons. */
const FOOT = 140;

/** The slides that introduce the app. Skip and the last page's button both call `click`. */
export function GuidePages({ click }: { click: () => void }) {
  const { width, height } = useScreenSize();
  const { top, bottom } = useInsets();
  const [at, setAt] = useState(0);
  const slides = useRef<PagerHandle>(null);
  // On the last page the button calls `click` instead of moving on, so `at + 1` never goes past
  // the end of `pages`.
  const last = at === pages.length - 1;
  // The smaller limit wins: 375 by 812 gives min(362, 357.28) = 357.28, and a wide 800 by 600
  // gives 264, so the picture leaves height for the texts.
  const size = Math.min((width * 362) / 375, height * 0.44);
  // What is left for a slide: 812 high with insets of 47 and 34 gives 812 - 81 - 140 = 591.
  const room = height - top - bottom - FOOT;

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <Pager onPage={setAt} ref={slides} width={width}>
        {pages.map(({ picture, title, text }, page) => (
          <View aria-hidden={page !== at} key={picture} style={[styles.slide, { width, height: room }]}>
            <Picture name={picture} size={size} />
            <AppText accessibilityRole="header" style={styles.title}>
              {t(`mobile.module.guide.${title}`)}
            </AppText>
            <AppText style={styles.text}>{t(`mobile.module.guide.${text}`)}</AppText>
          </View>
        ))}
      </Pager>
      <View aria-hidden style={styles.dots}>
        {pages.map(({ picture }, page) => (
          <View key={picture} style={[styles.dot, page === at && styles.active]} />
        ))}
      </View>
      <Button
        onPress={last ? click : () => slides.current?.show(at + 1)}
        style={styles.next}
        title={t(`mobile.module.guide.${last ? 'enter' : 'next'}`)}
      />
      <View style={styles.skip}>
        {!last && <Button onPress={click} title={t('mobile.module.guide.skip')} variant="text" />}
      </View>
    </View>
  );
}

/**
 * The dots' 32, one button height and the Skip row add up to `FOOT`: a button height of 44 leaves
 * 140 - 76 = 64 for Skip. A change to the dots' height has to be made in the Skip formula as well.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: vars.$page_tint_color },
  slide: { alignItems: 'center', justifyContent: 'center' },
  title: {
    marginTop: 16,
    paddingHorizontal: 24,
    fontSize: 28,
    lineHeight: 36,
    fontWeight: 'bold',
    color: vars.$title_text_color,
    textAlign: 'center',
  },
  text: {
    maxWidth: 380,
    marginTop: 10,
    paddingHorizontal: 40,
    fontSize: textSize.large,
    lineHeight: 24,
    color: vars.$quiet_text_color,
    textAlign: 'center',
  },
  dots: { height: 32, flexDirection: 'row', alignSelf: 'center', gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#A5D9B5' },
  active: { width: 24, backgroundColor: vars.$G_color_mainColorLight },
  next: { marginHorizontal: 28, alignSelf: 'stretch' },
  /** Its room stays on the last page. */
  skip: { height: FOOT - 32 - vars.$button_height, justifyContent: 'center' },
});
