import type { ScrollViewProps, TextProps, TextStyle, ViewProps } from 'react-native';
import { isRTL } from '@/host/app';

/** The Chinese fonts come last: in theirs an apostrophe is as wide as a character. */
export const fontFamily =
  '-apple-system, "Segoe UI", Roboto, Arial, "Liberation Sans", "Noto Sans", "DejaVu Sans", "PingFang SC", "Microsoft YaHei", "Noto Sans CJK SC", sans-serif';

/** The first moment belongs to the first screen. */
export const OVERLAYS_AFTER_MS: number = 100;

// The browser goes by the language of each text, so an English name in an Arabic list would change sides.
export const textStart: TextStyle['textAlign'] = isRTL() ? 'right' : undefined;
export const textEnd: TextStyle['textAlign'] = isRTL() ? 'left' : 'right';

export const reportsEndOfEditing = false;

export const stopAtRows = (_height: number, above: number): ScrollViewProps => ({
  pagingEnabled: true,
  style: { scrollPaddingTop: above } as ScrollViewProps['style'],
});

export const startOffset = (_beyond: number) => 0;

type Press = TextProps['onPress'];

export const followedByKeys = (press: Press): TextProps =>
  press
    ? ({
        onKeyDown(event: KeyboardEvent) {
          if (event.key !== 'Enter') return;
          event.preventDefault();
          event.stopPropagation();
          press(event as unknown as Parameters<typeof press>[0]);
        },
      } as object)
    : {};

const steps: Readonly<Record<string, number | undefined>> = { ArrowRight: 1, ArrowLeft: -1 };

export const tabKeys = {
  onKeyDown(event: KeyboardEvent) {
    const row = event.currentTarget as HTMLElement;
    const tabs = [...row.querySelectorAll<HTMLElement>('[role=tab]')];
    const at = tabs.indexOf(document.activeElement as HTMLElement);
    const step = steps[event.key];
    if (at < 0 || (step === undefined && event.key !== ' ')) return;
    event.preventDefault();
    if (step === undefined) tabs[at]!.click();
    else tabs.at((at + (isRTL() ? -step : step)) % tabs.length)!.focus();
  },
} as ViewProps;
