/*
 * Draws a person as a round avatar and falls back step by step: photo, then coloured letter, then
 * a neutral picture. A photo that fails to load is remembered by its address, and the next render
 * goes one step further. Letter and colour come from pure functions of the name and `EmpID`, so a
 * person looks the same everywhere.
 */
import dayjs from 'dayjs';
import { useMemo, useState } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppConfig } from '@/core/config';
import { FormTypeService } from '@/core/forms/formTypes';
import { useTexts } from '@/core/i18n';
import { textSize } from '@/ui/theme';
import { textOn } from '@/ui/theme/contrast';
import { AppImage } from './image';
import { Picture } from './picture';
import './pictures';
import { AppText } from '@/ui/controls/text';

interface Person {
  EmpID?: string;
  /** The Chinese name. */
  EmpName?: string;
  EnglishName?: string;
}

interface AvatarProps extends Person {
  /** A photo on the phone. */
  actorlocalPath?: string;
  /** Address of a photo. */
  actor?: string;
  /** Takes the address as it is, without asking for a photo that may have changed. */
  actorCacheFalse?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Splits by code points, so a rare character stored as a surrogate pair stays whole. An empty or
 * absent name gives an empty array, and its first and last entry are undefined.
 */
const characters = (text = '') => Array.from(text);

/** One letter for a person without a photo: Chinese names are told apart by their last character. */
export function avatarLetter({ EmpName, EnglishName }: Person, inChinese: boolean): string | undefined {
  const chinese = characters(EmpName).at(-1);
  const english = characters(EnglishName)[0];
  // The other name steps in when the wanted one is missing: 'Anna' alone gives 'A' in Chinese too.
  return inChinese ? (chinese ?? english) : (english ?? chinese);
}

/**
 * The last digit picks the colour: 'A1027' takes entry 7, and an ID that doesn't end in a digit
 * takes entry 0. `actorColors` therefore needs ten entries.
 */
export function avatarColor(EmpID: string): string {
  const digit = /\d$/.exec(EmpID)?.[0];
  return AppConfig.actorColors[Number(digit ?? 0)]!;
}

/**
 * Adds the time to the second, so that a cache sees a new address. 'a.jpg' gets '?time=',
 * 'a.jpg?x=1' gets '&time='.
 */
export function freshAddress(actor: string, now = dayjs()): string {
  return `${actor}${actor.includes('?') ? '&' : '?'}time=${now.format('YYYYMMDDHHmmss')}`;
}

/**
 * Only absolute paths lack a scheme; others are passed on as they are.
 */
const fileAddress = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

/** A person's photo, else a letter of the name, else a silhouette. */
export function EmployeeAvatar(props: AvatarProps) {
  const { actorlocalPath, actor, actorCacheFalse, EmpID, style } = props;
  useTexts();
  const inChinese = FormTypeService.getLanguage() === 0;
  // Holds the address that failed and not a flag, so a different photo gets its own try.
  const [failed, setFailed] = useState<string>();
  // Without the memo each render would make a new address as the seconds pass: the photo would
  // load again and `failed` would no longer match.
  const address = useMemo(
    () => actor && (actorCacheFalse ? actor : freshAddress(actor)),
    [actor, actorCacheFalse],
  );

  // The local photo wins. If it fails, the letter follows and `actor` isn't tried.
  const photo = actorlocalPath ? fileAddress(actorlocalPath) : address;
  if (photo && photo !== failed) {
    return (
      <AppImage
        onError={() => setFailed(photo)}
        source={{ uri: photo }}
        style={[!actorlocalPath && styles.round, styles.centred, style as StyleProp<ImageStyle>]}
      />
    );
  }
  // Without an `EmpID` there is no letter even if a name is known, since the colour depends on it.
  const letter = EmpID && avatarLetter(props, inChinese);
  if (!letter) {
    // The caller's style may override the width of 46, and `Picture` wants the final one as a
    // number.
    const { width } = StyleSheet.flatten([styles.round, style]);
    return (
      <Picture name="default_avatar" size={Number(width)} style={[styles.round, styles.centred, style]} />
    );
  }
  const backgroundColor = avatarColor(EmpID);
  return (
    <View style={[styles.round, styles.centred, { backgroundColor }, style]}>
      <AppText
        allowFontScaling={false}
        style={[styles.letter, { color: textOn(backgroundColor) }, props.textStyle]}
      >
        {letter}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  round: { width: 46, height: 46, borderRadius: 23, overflow: 'hidden' },
  centred: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: textSize.small, fontWeight: '600', textAlign: 'center' },
});
