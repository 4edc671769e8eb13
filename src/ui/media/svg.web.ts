/*
 * Stands in for the SVG library in the browser: each component creates the plain tag with the
 * props it was given, except that onPress becomes onClick. The library is imported for its types
 * alone, which leaves nothing of it in the script.
 */
import { createElement, type FC, type PropsWithChildren } from 'react';
import type * as Native from 'react-native-svg';

/** The browser draws SVG by itself; the phones' library would be a fifth of the script loaded at start. */
const element = <T>(tag: string) =>
  (({ onPress, ...props }: { onPress?: () => void }) =>
    createElement(tag, { ...props, onClick: onPress } as object)) as T;

export const Circle = element<typeof Native.Circle>('circle');
export const Defs = element<FC<PropsWithChildren>>('defs');
export const Ellipse = element<typeof Native.Ellipse>('ellipse');
export const G = element<typeof Native.G>('g');
export const Line = element<typeof Native.Line>('line');
/**
 * SVG tag names are case-sensitive, so the capital G has to stay.
 */
export const LinearGradient = element<typeof Native.LinearGradient>('linearGradient');
export const Path = element<typeof Native.Path>('path');
export const Rect = element<typeof Native.Rect>('rect');
export const Stop = element<typeof Native.Stop>('stop');
export const Svg = element<typeof Native.Svg>('svg');
export const SvgText = element<typeof Native.Text>('text');
