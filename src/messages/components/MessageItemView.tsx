/*
 * Draws one row of the message list from an entry: the picture or icon of its source, the title,
 * the time and the last message. The entry's blacklist flag mutes the source, which changes how
 * unread messages are shown: a plain dot takes the place of the number, and the count moves into
 * the text. A press goes through useSinglePress to the caller, which decides where it leads.
 */
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { getDateByCompared } from '@/core/dates';
import { t } from '@/core/i18n';
import { BadgeCountView, RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import { textSize, vars } from '@/ui/theme';
import { categoryOf, titleOf } from '../services/categories';
import type { AgentEntry } from '../services/messages';
import { SourceIcon } from './SourceIcon';
import { textStyles } from './textStyles';
import '../icons';
import '../texts';

interface Props {
  entry: AgentEntry;
  onPress: () => void;
}

/** One source of messages: the last of them, and how many are unread. */
export function MessageItemView({ entry, onPress }: Props) {
  const { agentId, msgContent, createTime, picUrl, num: unread, top, blacklist } = entry;
  const { look } = categoryOf(agentId);
  const title = titleOf(entry);
  // A muted source with 5 unread messages gets the count in front of its text, as its dot can't
  // tell how many there are. With a single one the dot is enough and the text stays plain.
  const content =
    blacklist && unread > 1
      ? t('mobile.module.notification.muted', { count: unread, text: msgContent })
      : msgContent;
  const time = getDateByCompared(createTime, AppConfig.appLanguage);
  // This name is only for screen readers, which can't see the badge; the visible title stays
  // without the count. The label is built with msgContent rather than content, or a muted source's
  // count would be read out twice.
  const name = unread > 0 ? t('mobile.messages.unreadcount', { name: title, count: unread }) : title;
  const press = useSinglePress(onPress);
  return (
    <Touchable
      accessibilityLabel={[name, time, msgContent].filter(Boolean).join(', ')}
      activeOpacity={1}
      onPress={press}
      style={[styles.row, top && styles.pinned]}
      underlayColor={vars.$quiet_color}
    >
      <View>
        {picUrl ? <AppImage source={{ uri: picUrl }} style={styles.icon} /> : <SourceIcon look={look} />}
        {blacklist ? (
          unread > 0 && <RedDot style={styles.dot} />
        ) : (
          <BadgeCountView count={unread} style={styles.badge} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={textStyles.line}>
          <AppText numberOfLines={1} style={textStyles.title}>
            {title}
          </AppText>
          <AppText allowFontScaling={false} style={styles.time}>
            {time}
          </AppText>
        </View>
        <View style={textStyles.line}>
          <AppText numberOfLines={2} style={styles.content}>
            {content}
          </AppText>
          {blacklist && <Icon name="noti_blacklist" size={14} />}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The dot starts at 41 of the icon's 48, so it overlaps the upper corner at the far end. It and
 * the badge are placed by start and end rather than left and right, so they change sides in a
 * right-to-left layout.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 76,
    paddingVertical: 13,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
  },
  pinned: { backgroundColor: vars.$page_tint_color },
  icon: { width: 48, height: 48, borderRadius: 14 },
  badge: { position: 'absolute', top: -7, end: -6 },
  dot: { position: 'absolute', top: -4, start: 41 },
  texts: { flex: 1, marginStart: 14, gap: 4 },
  time: { fontSize: textSize.caption, color: vars.$quiet_text_color },
  content: { flex: 1, fontSize: textSize.small, lineHeight: 20, color: vars.$quiet_text_color },
});
