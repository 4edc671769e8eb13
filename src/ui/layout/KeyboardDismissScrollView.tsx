import { type Ref, type RefObject, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, Platform, ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';

/** Room left below the field, for a counter. */
const MARGIN = 28;

/** By itself iOS scrolls fields of one line above its keyboard, but no text areas. */
function useFieldInSight(scroll: RefObject<ScrollView | null>, content: RefObject<View | null>): void {
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    const listener = Keyboard.addListener('keyboardDidShow', () => {
      const field = TextInput.State.currentlyFocusedInput();
      const frame = scroll.current?.getNativeScrollRef();
      if (!field || !frame || !content.current) return;
      const onOtherPage = () => {};
      const inContent = (_x: number, y: number, _width: number, height: number) =>
        field.measureInWindow((_fieldX, fieldTop) =>
          frame.measureInWindow((_frameX, top, _frameWidth, room) => {
            if (fieldTop + height > top + room) scroll.current?.scrollTo({ y: y + height + MARGIN - room });
          }),
        );
      field.measureLayout(content.current, inContent, onOtherPage);
    });
    return () => listener.remove();
  }, [scroll, content]);
}

/** The page of a form. A tap on a button counts while the keyboard is up. */
export function KeyboardDismissScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  useImperativeHandle(ref, () => scroll.current!, []);
  useFieldInSight(scroll, content);
  return (
    <ScrollView
      innerViewRef={content as RefObject<View>}
      keyboardDismissMode={Platform.OS === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
      {...props}
      ref={scroll}
    />
  );
}
