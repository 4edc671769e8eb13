import type { Ref } from 'react';
import { Platform, ScrollView, type ScrollViewProps } from 'react-native';

/** The page of a form. A tap on a button counts while the keyboard is up. */
export function KeyboardDismissScrollView(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  return (
    <ScrollView
      keyboardDismissMode={Platform.OS === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}
