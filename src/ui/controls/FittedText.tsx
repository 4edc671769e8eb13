import { useState } from 'react';
import { PixelRatio, StyleSheet, type TextProps } from 'react-native';
import { AppText } from './text';

interface Props extends Omit<TextProps, 'children' | 'numberOfLines' | 'onLayout'> {
  children?: string;
  /** The font size once the text is too long for one line. */
  smallSize?: number;
}

/** One line where it fits; otherwise smaller and on up to two. Browsers have no `adjustsFontSizeToFit`. */
export function FittedText({ children = '', smallSize = 14, style, ...rest }: Props) {
  const [tooLong, setTooLong] = useState<string>();
  const { fontSize = 14 } = StyleSheet.flatten(style) ?? {};
  const scale = rest.allowFontScaling === false ? 1 : PixelRatio.getFontScale();
  const small = { fontSize: smallSize, lineHeight: Math.round(smallSize * 1.25) };
  return (
    <AppText
      {...rest}
      numberOfLines={2}
      onLayout={({ nativeEvent }) => {
        if (nativeEvent.layout.height > 2 * fontSize * scale) setTooLong(children);
      }}
      style={[style, tooLong === children && small]}
    >
      {children}
    </AppText>
  );
}
