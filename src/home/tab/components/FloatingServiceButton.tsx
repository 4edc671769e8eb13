/*
 * Floats a draggable button over the screens that leads to the assistant, the chat or other help,
 * depending on the permissions. useDrag turns finger movements into a clamped offset and tells
 * press when a click is really the end of a drag. A real press first settles the assistant's news,
 * then opens the menu, or the service itself if there is only one. The menu's choices come back
 * through the same open function. Unread chats and assistant news arrive as props and decide the
 * bubble, the dot and the label.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, type PanResponderCallbacks, StyleSheet } from 'react-native';
import { emit } from '@/core/events';
import { t } from '@/core/i18n';
import { isRTL } from '@/host/app';
import { BadgeCountView, RedDot } from '@/ui/controls/badge';
import { AppText } from '@/ui/controls/text';
import { Touchable } from '@/ui/controls/touchable';
import { useScreenSize } from '@/ui/layout/insets';
import { Icon } from '@/ui/media/icon';
import { AppImage } from '@/ui/media/image';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { textSize, vars } from '@/ui/theme';
import { glide } from '@/ui/theme/motion';
import type { AssistantNews } from '../services/assistantNews';
import { ASSISTANT, CHAT, openService } from '../services/serviceEntry';
import type { Chat } from '../services/useChat';
import { ServiceMenuSheet, serviceIcons } from './ServiceMenuSheet';
import '../icons';
import '../texts';

/**
 * Used by the styles and by the limits of the drag alike, so both change together.
 */
const SIZE = 48;
const MARGIN = 8;
/** Points that a finger has to move for a drag. */
const DRAG = 10;
/**
 * Counted from the start of the fade-in, so its 500 ms are part of this time and the fade-out
 * comes on top.
 */
const BUBBLE_MS = 3000;

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** Where the finger has left the button, seen from its first place; always on the screen. */
function useDrag() {
  const { width, height } = useScreenSize();
  const way = width - SIZE - 2 * MARGIN;
  // Offsets count from the resting place at the end edge, so the button can only move away from
  // it: on a screen 360 wide, way is 296 and x runs from -296 to 0, or from 0 to 296 in a
  // right-to-left layout.
  const [left, right] = isRTL() ? [0, way] : [-way, 0];
  // The limits belong to the bottom of 38% in the styles and must change with it. On a height of
  // 800 the button rests 304 above the lower edge, and y runs from -440 to 296, which leaves
  // MARGIN free at both ends.
  const place = (x: number, y: number) => ({
    x: within(x, left, right),
    y: within(y, SIZE + MARGIN - 0.62 * height, 0.38 * height - MARGIN),
  });
  // The pan responder is created once and would keep the limits of the first render. Through this
  // ref it uses those of the current screen size, for instance after a rotation.
  const latest = useRef(place);
  latest.current = place;

  // Offset at the end of the last drag, already clamped, so the next drag starts from where the
  // button is seen and not from where the finger went.
  const rest = useRef({ x: 0, y: 0 });
  /** A browser also reports the end of a drag as a click. */
  const isDragged = useRef(false);
  const [offset] = useState(() => new Animated.ValueXY());
  const [pan] = useState(() => {
    // dx and dy are totals since the gesture began, so they are added to the resting place and not
    // to the last offset. With x resting at -100, a dx of -250 gives -350, which is held at -296
    // on the screen 360 wide.
    const at = (dx: number, dy: number) => latest.current(rest.current.x + dx, rest.current.y + dy);
    const end: PanResponderCallbacks['onPanResponderRelease'] = (_, { dx, dy }) => {
      rest.current = at(dx, dy);
      // Put off until after the current event, so that a click reported right after the release
      // still finds isDragged true and is ignored.
      setTimeout(() => {
        isDragged.current = false;
      });
    };
    return PanResponder.create({
      // Before the button itself, which would take it for a long press.
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) >= DRAG || Math.abs(dy) >= DRAG,
      // Reached only once the finger has moved by DRAG, so a slightly shaky tap remains a press.
      onPanResponderGrant: () => {
        isDragged.current = true;
      },
      onPanResponderMove: (_, { dx, dy }) => offset.setValue(at(dx, dy)),
      onPanResponderRelease: end,
      // The phone may take the finger away.
      onPanResponderTerminate: end,
    });
  });
  // The ref itself is handed out, not its value, because press has to read it at the moment of the
  // click.
  return { offset, isDragged, panHandlers: pan.panHandlers };
}

/** Tells of new messages once, beside the button. */
function Bubble({ onGone }: { onGone: () => void }) {
  const [opacity] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: one way in and out
  useEffect(() => {
    glide(opacity, 1, 500).start();
    // onGone is called only when the fade-out has run to its end. An animation that is stopped
    // reports finished as false, and unmounting before the fade-out clears the timer.
    const timer = setTimeout(
      () => glide(opacity, 0, 500).start(({ finished }) => finished && onGone()),
      BUBBLE_MS,
    );
    return () => clearTimeout(timer);
  }, []);
  return (
    <Animated.View pointerEvents="none" style={[styles.bubble, { opacity }]}>
      <AppText accessibilityLiveRegion="polite" style={styles.bubbleText}>
        {t('mobile.module.zarnassitant.notice')}
      </AppText>
    </Animated.View>
  );
}

interface Props {
  /** The help that the person may use. */
  permissions: readonly string[];
  assistantIconUrl?: string;
  news: AssistantNews;
  chat: Chat;
  /**
   * Called when the bubble has faded and also on a press by someone who has the assistant, even if
   * no bubble was showing.
   */
  onBubbleClosed: () => void;
}

/** Over every screen: the way to the assistant and to the people who help. */
export function FloatingServiceButton({ permissions, assistantIconUrl, news, chat, onBubbleClosed }: Props) {
  const menu = useRef<ModalHandle>(null);
  const { offset, isDragged, panHandlers } = useDrag();
  const hasAssistant = permissions.includes(ASSISTANT);
  // Without the right to the assistant its news doesn't count, whatever number comes in.
  const hasNews = hasAssistant && news.count > 0;

  // The chat is opened by the object that also counts its unread messages; every other code goes
  // to openService.
  const open = (code: string) => (code === CHAT ? chat.open() : openService(code));
  const press = () => {
    if (isDragged.current) return;
    // Happens before anything opens, so the news counts as noticed even if the person then picks
    // another entry from the menu or none.
    if (hasAssistant) {
      onBubbleClosed();
      emit('LUMO_NOTICE_CHANGE', { isHomeLogin: false });
    }
    // With several permissions the menu asks which one, a single one opens directly, and with none
    // a press does nothing more.
    if (permissions.length > 1) menu.current?.open();
    else if (permissions[0]) open(permissions[0]);
  };
  // Set only when there is exactly one permission; the button then bears that service's name,
  // otherwise the general title.
  const [only] = permissions.length === 1 ? permissions : [];
  const name = t(`mobile.module.customservice.${only ? serviceIcons[only]?.name : 'title'}`);
  return (
    <>
      <Animated.View {...panHandlers} style={[styles.place, { transform: offset.getTranslateTransform() }]}>
        {hasNews && news.isNew && <Bubble onGone={onBubbleClosed} />}
        <Touchable
          accessibilityLabel={hasNews || chat.unread > 0 ? t('mobile.module.home.tab.news', { name }) : name}
          activeOpacity={0.8}
          onPress={press}
          style={styles.button}
        >
          {hasAssistant && assistantIconUrl ? (
            <AppImage source={{ uri: assistantIconUrl }} style={styles.picture} />
          ) : (
            <Icon name={hasAssistant ? 'zarn_assistant' : 'customer_service'} size={26} />
          )}
          {hasAssistant ? (
            (hasNews || chat.unread > 0) && <RedDot style={styles.dot} />
          ) : (
            <BadgeCountView count={chat.unread} style={styles.count} />
          )}
        </Touchable>
      </Animated.View>
      <ServiceMenuSheet
        assistantIconUrl={assistantIconUrl}
        hasNews={hasNews}
        onSelect={open}
        unread={chat.unread}
        permissions={permissions}
        ref={menu}
      />
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', end: MARGIN, bottom: '38%' },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: vars.$G_color_white,
    boxShadow: '0 2px 10px rgba(58, 63, 73, 0.22)',
  },
  picture: { width: 30, height: 30, borderRadius: 15 },
  dot: { position: 'absolute', top: 1, start: 1 },
  count: { position: 'absolute', top: -4, start: -4 },
  bubble: {
    position: 'absolute',
    top: 2,
    end: SIZE + 8,
    width: 150,
    paddingHorizontal: 12,
    paddingVertical: 9,
    borderRadius: 10,
    backgroundColor: vars.$G_color_white,
    boxShadow: '0 2px 10px rgba(58, 63, 73, 0.18)',
  },
  bubbleText: { fontSize: textSize.note, lineHeight: 18 },
});
