/*
 * Draws one notice as a card: its age or date, the first few shift lines, and the comment if there
 * is one. Touching the lines calls onOpen, while the comment lies outside that area because
 * NoticeText has a button of its own. The comment also serves as the key of NoticeText, so a
 * changed comment starts with a fresh page.
 */
import { PixelRatio, StyleSheet, View } from 'react-native';
import { getDateByCompared } from '@/core/dates';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Card } from '@/ui/layout/Card';
import { Icon } from '@/ui/media/icon';
import { textSize, vars } from '@/ui/theme';
import type { ShiftNews } from './confirmations';
import { NoticeText } from './NoticeText';
import '../texts';

/**
 * Further lines are counted, not shown; onOpen leads to them.
 */
const LINES_SHOWN = 3;

/** Of a date, or of a shift's times. Phones would break them anywhere. */
const FIGURES_WIDTH = 90;

interface Props {
  news: ShiftNews;
  language: string;
  onOpen(): void;
}

export function ShiftNewsCard({ news, language, onOpen }: Props) {
  // With 5 lines this is 2 and the count is shown. With 3 it is 0 and with 2 it is -1, and both
  // hide it.
  const more = news.lines.length - LINES_SHOWN;
  // The basis grows with the system's font size, and columns that no longer fit wrap. In a row 300
  // wide, three columns of 90 and two gaps of 6 take 282 and fit. At a font scale of 1.5 a column
  // needs 135, so two fit with 276 and the third moves to the next line.
  const column = [styles.column, { flexBasis: FIGURES_WIDTH * PixelRatio.getFontScale() }];
  return (
    <Card
      end={<AppText style={styles.quiet}>{getDateByCompared(news.time, language)}</AppText>}
      title={t('mobile.module.notification.shift.shiftconfirmation')}
    >
      <Touchable onPress={useSinglePress(onOpen)} style={styles.lines}>
        <View style={styles.line}>
          <AppText style={[styles.quiet, styles.title]}>
            {t('mobile.module.notification.shift.shiftdetail')}
          </AppText>
          {more > 0 && (
            <AppText style={styles.quiet}>{t('mobile.module.schedule.morelines', { count: more })}</AppText>
          )}
          <Icon name="forward" size={18} />
        </View>
        {news.lines.slice(0, LINES_SHOWN).map(({ key, time, classInfo, date }) => (
          <View key={key} style={styles.shift}>
            <AppText style={column}>{time}</AppText>
            <AppText style={column}>{classInfo}</AppText>
            <AppText style={column}>{date}</AppText>
          </View>
        ))}
      </Touchable>
      {Boolean(news.comment) && (
        <>
          <AppText style={[styles.quiet, styles.label]}>{t('mobile.module.common.detailreason')}</AppText>
          <NoticeText key={news.comment} text={news.comment} />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8 },
  line: { gap: 6, flexDirection: 'row', alignItems: 'center' },
  shift: { columnGap: 6, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' },
  column: { flexGrow: 1, fontSize: textSize.small },
  title: { flex: 1, fontSize: textSize.small },
  quiet: { fontSize: textSize.note, color: vars.$quiet_text_color },
  label: { marginTop: 14, marginBottom: 6 },
});
