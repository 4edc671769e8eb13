/*
 * Draws one notice as a chat message: the time above, the logo at the side, then the text and, if
 * the notice has one, a red packet to press. The state of the packet decides its look and use
 * together: a new one is bright and unmarked, a taken one is faded and marked but can still be
 * pressed, and an expired one is faded, marked and disabled. The row keeps no state of its own and
 * leaves it to the caller what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/core/config';
import { getDateByCompared } from '@/core/dates';
import { t } from '@/core/i18n';
import { AppText } from '@/ui/controls/text';
import { Touchable, useSinglePress } from '@/ui/controls/touchable';
import { AppImage } from '@/ui/media/image';
import { Picture } from '@/ui/media/picture';
import { textSize, vars } from '@/ui/theme';
import { leftToRight } from '@/ui/theme/direction';
import type { Notice } from './packets';
import '../texts';

export function PocketRow({ notice, onPress }: { notice: Notice; onPress(): unknown }) {
  const { time, message, hasPacket, state, card, name } = notice;
  // The arrow function drops whatever the touchable hands to its handler, so onPress is called
  // without arguments.
  const press = useSinglePress(() => onPress());
  // The state is the last part of the text key, so 'taken' looks up
  // 'mobile.module.mine.wallet.packet.taken'; a state added to the type needs a text of that name.
  // The empty mark of a new packet is filtered out of the spoken label, which would otherwise end
  // in a stray comma.
  const mark = state === 'new' ? '' : t(`mobile.module.mine.wallet.packet.${state}`);
  const color = { color: card.color };
  return (
    <View style={styles.row}>
      <AppText style={styles.time}>{getDateByCompared(time, AppConfig.appLanguage)}</AppText>
      <View style={styles.from}>
        <Picture name="icon_logo" size={40} style={styles.sender} />
        <View style={styles.said}>
          <AppText style={styles.bubble}>{message}</AppText>
          {hasPacket && (
            <Touchable
              accessibilityLabel={[name, card.words, mark].filter(Boolean).join(', ')}
              disabled={state === 'expired'}
              onPress={press}
            >
              {/* The company's picture leaves room for the words on its left. */}
              <View {...leftToRight([styles.card, state !== 'new' && styles.spent])}>
                {card.image !== '' && (
                  <AppImage source={{ uri: card.image }} style={StyleSheet.absoluteFill} />
                )}
                <AppText numberOfLines={1} style={[styles.wish, color]}>
                  {card.words}
                </AppText>
                <View style={styles.foot}>
                  <AppText style={[styles.small, color]}>{mark}</AppText>
                  <AppText style={[styles.small, color]}>{name}</AppText>
                </View>
              </View>
            </Touchable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The card has a fixed height, which is why its words are held to one line. Its red ground shows
 * when there is no picture, and the hidden overflow cuts a picture to the round corners.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: vars.$page_horizontal_space, paddingTop: 20, gap: 12 },
  time: { fontSize: textSize.caption, textAlign: 'center', color: vars.$quiet_text_color },
  from: { flexDirection: 'row', gap: 10 },
  sender: { borderRadius: 20, overflow: 'hidden' },
  said: { flex: 1, maxWidth: 280, gap: 8 },
  bubble: {
    padding: 12,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: textSize.body,
    lineHeight: 21,
    backgroundColor: vars.$G_color_white,
  },
  card: {
    height: 100,
    padding: 14,
    borderRadius: 12,
    overflow: 'hidden',
    justifyContent: 'space-between',
    backgroundColor: vars.$danger_text_color,
  },
  spent: { opacity: 0.5 },
  wish: { marginEnd: 36, fontSize: textSize.large, lineHeight: 22, fontWeight: 'bold', textAlign: 'left' },
  foot: { flexDirection: 'row', justifyContent: 'space-between' },
  small: { fontSize: textSize.note },
});
