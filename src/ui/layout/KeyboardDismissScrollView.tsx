import { type Ref, type RefObject, useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { Keyboard, Platform, ScrollView, type ScrollViewProps, TextInput, type View } from 'react-native';

/** Room left below the field, for a counter. */
const MARGIN = 28;

const isIPhone = Platform.OS === 'ios';

/** By itself iOS scrolls fields of one line above its keyboard, but no text areas. */
function useFieldInSight(scroll: RefObject<ScrollView | null>, content: RefObject<View | null>) {
  const showField = useCallback(() => {
    if (!Keyboard.isVisible()) return;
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
  }, [scroll, content]);
  useEffect(() => {
    if (!isIPhone) return;
    const listener = Keyboard.addListener('keyboardDidShow', showField);
    return () => listener.remove();
  }, [showField]);
  return showField;
}

/** The page of a form. A tap on a button counts while the keyboard is up. */
export function KeyboardDismissScrollView({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  useImperativeHandle(ref, () => scroll.current!, []);
  const showField = useFieldInSight(scroll, content);
  return (
    <ScrollView
      innerViewRef={content as RefObject<View>}
      keyboardDismissMode={isIPhone ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
      // A text area grows while somebody types.
      onContentSizeChange={isIPhone ? showField : undefined}
      {...props}
      ref={scroll}
    />
  );
}
