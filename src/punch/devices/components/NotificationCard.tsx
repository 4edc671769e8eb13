/*
 * Shows one request to set punch places for a group, with its time above the card. Texts come from
 * the catalogue, the group and time from `authorization`. What a press does is left to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { getDateByCompared, getYYYYMMDDFormat } from '@/core/dates';
import { t } from '@/core/i18n';
import { AppText, DividerLine } from '@/ui/controls/text';
import { Card } from '@/ui/layout/Card';
import { Icon } from '@/ui/media/icon';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import type { Authorization } from '../services/authorizations';
import '@/ui/media/pictures';
import '../texts';

export function NotificationCard({
  authorization: { group, since },
  onPress,
}: {
  authorization: Authorization;
  /**
   * Belongs to the whole card; the link row at its foot has no handler of its own.
   */
  onPress(): unknown;
}) {
  // The group's name stands between two translated pieces, so a translation has to read well
  // around it.
  const title = `${t('mobile.module.notification.notisetlocationnext')}${group}${t('mobile.module.notification.notisetlocation')}`;
  // The first ten characters of `since` are its date: "2026-05-04 08:30:00" gives "2026-05-04". An
  // empty one leaves out the date line inside the card.
  return (
    <>
      <AppText numberOfLines={1} style={styles.time}>
        {getDateByCompared(since, AppConfig.appLanguage)}
      </AppText>
      <Card onPress={onPress}>
        <View style={styles.row}>
          <View style={styles.texts}>
            <AppText style={styles.title}>{title}</AppText>
            {since !== '' && <AppText style={styles.quiet}>{getYYYYMMDDFormat(since.slice(0, 10))}</AppText>}
          </View>
          <Picture name="location" size={64} />
        </View>
        <AppText numberOfLines={5} style={styles.quiet}>
          {t('mobile.module.notification.notiabstract')}
        </AppText>
        <DividerLine style={styles.line} />
        <View style={styles.row}>
          <AppText style={[styles.texts, styles.link]}>
            {t('mobile.module.notification.notisetauthorization')}
          </AppText>
          <Icon name="forward" size={18} />
        </View>
      </Card>
    </>
  );
}

/**
 * `texts` serves both rows: it takes the width that is left, which pushes the picture and the
 * arrow to the right edge.
 */
const styles = StyleSheet.create({
  time: { marginTop: 16, fontSize: textSize.caption, textAlign: 'center', color: vars.$quiet_text_color },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: textSize.title, fontWeight: 'bold', color: vars.$title_text_color },
  quiet: { fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
  line: { marginVertical: 12 },
  link: { fontSize: textSize.body, color: vars.$link_text_color },
});
