import { Platform, type TextStyle } from 'react-native';

export const fontFamily = Platform.OS === 'ios' ? 'PingFangSC-Regular' : 'sans-serif';

/** The sides where a line of text starts and ends. Phones mirror left and right themselves. */
export const textStart: TextStyle['textAlign'] = undefined;
export const textEnd: TextStyle['textAlign'] = 'right';
