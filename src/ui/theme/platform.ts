import { Platform, type ScrollViewProps, type TextProps, type TextStyle, type ViewProps } from 'react-native';
import { isRTL } from '@/host/app';

export const fontFamily = Platform.OS === 'ios' ? 'PingFangSC-Regular' : 'sans-serif';

/** Message bar and the like are drawn with the first screen. */
export const OVERLAYS_AFTER_MS = 0;

/**
 * The sides where a line of text starts and ends. Phones mirror left and right themselves. Without a side iOS would
 * go by the language of each text.
 */
export const textStart: TextStyle['textAlign'] = Platform.OS === 'ios' ? 'left' : undefined;
export const textEnd: TextStyle['textAlign'] = 'right';

/** Whether an input reports by itself that the user has left it. */
export const reportsEndOfEditing = true;

/** Lets a list stop only at whole rows; above the first there is that much space. */
export const stopAtRows = (height: number, _above: number): ScrollViewProps => ({
  snapToInterval: height,
  decelerationRate: 'fast',
});

/** Where a row that scrolls sideways stands at its start; `beyond` is how far it scrolls. */
export const startOffset = (beyond: number) => (isRTL() ? beyond : 0);

type Press = TextProps['onPress'];

/** What a text needs besides `onPress` to be a link that keys can follow as well. */
export const followedByKeys = (_press: Press): TextProps => ({});

/** For a row of tabs: arrows lead from one to the next, the space bar chooses. */
export const tabKeys: ViewProps = {};
