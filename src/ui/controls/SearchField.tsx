/*
 * Combines an icon, an input and a clear button into a field whose text lives with the parent.
 * Typing and clearing both go through `onChangeText`, while the search key reports the text
 * without changing it.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { Field } from '@/ui/forms/Field';
import { AppTextInput } from '@/ui/forms/inputs';
import { Icon } from '@/ui/media/icon';
import { vars } from '@/ui/theme';
import { Touchable } from './touchable';
import '@/ui/texts';

interface Props {
  value: string;
  /**
   * The clear button calls this with an empty text and doesn't submit, so a parent that searches
   * on submit has to reset its results here.
   */
  onChangeText: (text: string) => void;
  /** The keyboard's search key; gets the trimmed text. */
  onSubmit?: (text: string) => void;
  placeholder?: string;
  autoFocus?: boolean;
  maxLength?: number;
  style?: StyleProp<ViewStyle>;
}

/** A search box on a white bar. */
export function SearchField({ onSubmit, placeholder = t('mobile.ui.search'), style, ...input }: Props) {
  // `input` is spread first so that the fixed settings after it win. Submitting " leave " passes
  // on "leave" while the field keeps its spaces, and a blank text arrives as an empty one. The
  // built-in clear button of iOS is turned off, or there would be two.
  return (
    <View style={[styles.bar, style]}>
      <Field style={styles.field}>
        <Icon color={vars.$quiet_text_color} name="search" size={18} />
        <AppTextInput
          {...input}
          autoCapitalize="none"
          clearButtonMode="never"
          onSubmitEditing={() => onSubmit?.(input.value.trim())}
          placeholder={placeholder}
          returnKeyType="search"
          style={styles.input}
        />
        {input.value !== '' && (
          <Touchable
            accessibilityLabel={t('mobile.ui.search.clear')}
            hitSlop={4}
            onPress={() => input.onChangeText('')}
            style={styles.clear}
          >
            <Icon name="clear" size={18} />
          </Touchable>
        )}
      </Field>
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink in browsers, so it can't push the clear button out of the
 * field.
 */
const styles = StyleSheet.create({
  bar: {
    paddingVertical: 8,
    paddingHorizontal: vars.$page_horizontal_space,
    backgroundColor: vars.$G_color_white,
  },
  field: { minHeight: 40, marginBottom: 0, borderRadius: 20 },
  input: { flex: 1, minWidth: 0, height: 37, marginEnd: 0 },
  clear: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
});
