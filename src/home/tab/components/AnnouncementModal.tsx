/*
 * Shows announcements one page at a time in a prompt box and reports each as read when it is left.
 * The page number is the one piece of state: the scroll view, the dots, the button's title and the
 * choice between going on and finishing all follow from it. Swiping and the button share turnTo,
 * and only the button on the last page ends the whole thing through onDone.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import type { PopupMessage } from '@/messages';
import { Button } from '@/ui/controls/Button';
import { type PageDotsHandle, PageDotsIndicator } from '@/ui/controls/progress';
import { AppText } from '@/ui/controls/text';
import { useScreenSize } from '@/ui/layout/insets';
import { PromptBox } from '@/ui/overlays/PromptBox';
import { panelStyle, textSize, vars } from '@/ui/theme';
import { WebPage } from '@/web/WebPage';
import { HorizontalCardScrollView } from '../../cards/components/HorizontalCardScrollView';
import '../texts';

interface Props {
  /**
   * Must hold at least one message, since the first press already reads list[0].
   */
  list: readonly PopupMessage[];
  /**
   * May come more than once for a message, as a person can turn back and leave the same page
   * again.
   */
  onRead: (message: PopupMessage) => void;
  onDone: () => void;
}

/** What the company wants everybody to read, a page for each. A page that was left has been read. */
export function AnnouncementModal({ list, onRead, onDone }: Props) {
  const [page, setPage] = useState(0);
  const dots = useRef<PageDotsHandle>(null);
  const { width: screen, height } = useScreenSize();
  // Leaves 24 points on either side up to a width of 340: a screen of 360 gives 312, one of 400
  // gives 340 rather than 352. The scroll view needs the same number for its pages.
  const width = Math.min(screen - 48, 340);
  const title = t('mobile.module.notification.bulletin');
  const isLast = page === list.length - 1;
  // The dots are moved through their handle. With a single message they aren't rendered and the
  // ref stays null, hence the optional call.
  useEffect(() => dots.current?.updatePosition(page), [page]);

  // Here page is still the one being left: turning from 1 to 2 reports list[1]. Turning back
  // reports the page left as well.
  const turnTo = (next: number) => {
    onRead(list[page]!);
    setPage(next);
  };
  // No page follows the last one, so turnTo would never report it; it is marked as read here
  // before onDone.
  const goOn = () => {
    if (!isLast) return turnTo(page + 1);
    onRead(list[page]!);
    onDone();
  };
  return (
    <PromptBox label={title}>
      <View style={[styles.card, { width }]}>
        <View style={styles.header}>
          <AppText style={styles.headerText}>{title}</AppText>
        </View>
        <HorizontalCardScrollView cardViewWidth={width} onPage={turnTo} page={page}>
          {list.map(({ id, TITLE, DETAILED_CONTENT = '' }) => (
            <View key={id} style={styles.page}>
              {TITLE && (
                <AppText accessibilityRole="header" numberOfLines={2} style={styles.title}>
                  {TITLE}
                </AppText>
              )}
              <WebPage
                source={{ html: DETAILED_CONTENT }}
                style={{ flex: undefined, height: Math.min(250, height / 3) }}
                title={TITLE ?? title}
              />
            </View>
          ))}
        </HorizontalCardScrollView>
        {list.length > 1 && <PageDotsIndicator banner={list.length} isAnnouncement ref={dots} />}
        <Button
          onPress={goOn}
          style={styles.button}
          title={t(isLast ? 'mobile.module.clock.getit' : 'mobile.module.common.next')}
        />
      </View>
    </PromptBox>
  );
}

const styles = StyleSheet.create({
  card: { ...panelStyle, alignItems: 'center' },
  header: { alignSelf: 'stretch', paddingVertical: 16, backgroundColor: vars.$page_tint_color },
  headerText: {
    fontSize: textSize.heading,
    fontWeight: 'bold',
    color: vars.$link_text_color,
    textAlign: 'center',
  },
  page: { paddingHorizontal: 18, paddingTop: 16 },
  title: { marginBottom: 6, fontSize: textSize.title, lineHeight: 24, fontWeight: 'bold' },
  button: { marginVertical: 16, alignSelf: 'stretch', marginHorizontal: 18 },
});
