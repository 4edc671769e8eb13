import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { t } from '@/core/i18n';
import { cleanName } from '@/core/validation';
import { AppTextInput } from '@/ui/forms/inputs';
import { Icon } from '@/ui/media/icon';
import { GraphicCodePicture, randomCode } from './GraphicCodePicture';
import '../texts';

export interface GraphicCodeHandle {
  /** Shows another code. */
  onPress(): void;
}

interface Props {
  ref?: Ref<GraphicCodeHandle>;
  /** Told after every change whether what is typed matches the picture. */
  isVerifySuccess: (matches: boolean) => void;
  showLine?: boolean;
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
}

const matches = (typed: string, code: string) => cleanName(typed).toLowerCase() === code.toLowerCase();

/** Shown after repeated mistakes: the person types the code of a picture before going on. */
export function GraphicCodeInput({ ref, isVerifySuccess, showLine, lineColor, style }: Props) {
  const [value, setValue] = useState('');
  const [code, setCode] = useState(randomCode);

  const type = (text: string) => {
    setValue(text);
    isVerifySuccess(matches(text, code));
  };
  const renew = () => {
    const next = randomCode();
    setCode(next);
    isVerifySuccess(matches(value, next));
  };
  useImperativeHandle(ref, () => ({ onPress: renew }));
  // A form that comes back shows another picture than the one that was read there.
  const begin = useEffectEvent(() => isVerifySuccess(false));
  useEffect(() => begin(), []);

  return (
    <View style={[styles.row, style]}>
      <AppTextInput
        autoCapitalize="none"
        autoComplete="off"
        clearButtonMode="never"
        maxLength={10}
        onChangeText={type}
        placeholder={t('mobile.module.mine.chart.verify.notice.input')}
        showLine={showLine}
        style={styles.input}
        uniquelineColor={lineColor}
        value={value}
      />
      <View style={styles.check}>{matches(value, code) && <Icon name="clock_confirm" size={20} />}</View>
      <GraphicCodePicture code={code} onPress={renew} />
    </View>
  );
}

/** From so many mistakes on, a picture has to be read as well, and after each further one another. */
const PICTURE_FROM = 3;

export function usePictureCheck() {
  const [mistakes, setMistakes] = useState(0);
  const [isRead, setRead] = useState(false);
  const picture = useRef<GraphicCodeHandle>(null);
  const isNeeded = mistakes >= PICTURE_FROM;
  return {
    isNeeded,
    /** The picture has to be read first. */
    isHeldBack: isNeeded && !isRead,
    countMistake() {
      setMistakes((count) => count + 1);
      picture.current?.onPress();
    },
    /** For the `GraphicCodeInput`. */
    input: { ref: picture, isVerifySuccess: setRead },
  };
}

export type PictureCheck = ReturnType<typeof usePictureCheck>;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, minWidth: 0 },
  check: { width: 20, height: 20, marginEnd: 10 },
});
