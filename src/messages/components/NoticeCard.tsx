/*
 * Shows a notice in a list as a card under its time, with title, summary, department, date and
 * whether it has been read. A photo is added when the first attachment is a picture, and a clip
 * icon whenever there are attachments. Pressing the card is left to the caller; nothing here marks
 * the notice as read.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/i18n';
import { Tag } from '@/ui/controls/Tag';
import { AppText } from '@/ui/controls/text';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { vars } from '@/ui/theme';
import type { NoticeRecord } from '../services/notices';
import { MessageCard } from './MessageCard';
import { textStyles } from './textStyles';
import '../icons';
import '../texts';

export function NoticeCard({ notice, onPress }: { notice: NoticeRecord; onPress: () => void }) {
  const { title, info, department, date, time, isTop, hasAttach, isRead, files } = notice;
  // Only the first file is looked at, and its type has to be exactly jpg, jpeg or png in lower
  // case: "png" gives a photo, "PNG" or "image/png" doesn't. A notice without files ends up with
  // an empty type and so without a photo.
  const photo = hasAttach && /^(jpe?g|png)$/.test(files[0]?.type ?? '') ? files[0]?.url : '';
  return (
    <MessageCard onPress={onPress} time={`${date} ${time}`.trim()}>
      <View style={textStyles.line}>
        <View style={styles.texts}>
          <View style={textStyles.line}>
            {isTop && <Tag text={t('mobile.messages.pinned')} tone="success" />}
            <AppText numberOfLines={1} style={textStyles.title}>
              {title}
            </AppText>
          </View>
          <AppText numberOfLines={2} style={textStyles.body}>
            {info}
          </AppText>
        </View>
        {photo ? <AppImage source={{ uri: photo }} style={styles.photo} /> : null}
      </View>
      <View style={textStyles.line}>
        {hasAttach && <Icon color={vars.$quiet_text_color} name="noti_attach" size={14} />}
        <AppText numberOfLines={1} style={[textStyles.quiet, styles.texts]}>
          {[department, date].filter(Boolean).join(' · ')}
        </AppText>
        <AppText style={[textStyles.quiet, !isRead && styles.unread]}>
          {t(isRead ? 'mobile.module.notification.read' : 'mobile.module.notification.unread')}
        </AppText>
      </View>
    </MessageCard>
  );
}

/**
 * The flexible width of texts serves both the column beside the photo and the byline, so long
 * texts are cut before they push out the photo or the read mark.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, gap: 6 },
  photo: { width: 56, height: 56, borderRadius: 10 },
  unread: { fontWeight: '600', color: vars.$link_text_color },
});
