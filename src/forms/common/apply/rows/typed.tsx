// biome-ignore-all lint/correctness/noComponentHookFactories: called once for each table, never while rendering
import type { TextInputProps } from 'react-native';
import { t } from '@/core/i18n';
import { NavigationService } from '@/core/navigation';
import { cleanPhone, judgeAreaCode } from '@/core/validation';
import { InputCard } from '@/ui/forms/InputCard';
import { type Skin, useSkin } from '@/ui/forms/skin';
import { RemarkTextArea, TextAreaCard } from '@/ui/forms/textAreas';
import { showMessage } from '@/ui/overlays/message';
import { useValues } from '../Form';
import { frameOf, type KeyOf, type RowOptions, rowOf, type Wording, word, write } from '../Row';
import '../../texts';

export interface TextOptions<V> extends RowOptions<V> {
  /** 200 unless given. */
  maxLength?: number | Record<Skin, number>;
  placeholder?: Wording<V>;
  multiline?: boolean;
  /** In both skins, or in one. */
  dropsEmoji?: boolean | Skin;
  keyboardType?: TextInputProps['keyboardType'];
  /** Makes it a number, written with so many decimals once the row is left. */
  keepPoint?: number;
  maxNum?: number;
  unit?: Wording<V>;
  /** Why a change is not taken: the row says so and keeps its text. */
  refuses?(typed: string, before: string): string | undefined;
}

/**
 * The form holds the text, and the input shows what the form holds. Each change passes through
 * `take`, which either writes it or reports why not.
 */
export function textRow<V>(key: KeyOf<V, string>, options: TextOptions<V>) {
  // Read once when the table is built, so these settings can't depend on the entries, unlike the
  // title, the note or the unit.
  const { maxLength = 200, multiline, dropsEmoji, keyboardType, keepPoint, maxNum } = options;
  return rowOf<V>(function TextRow({ form }) {
    const skin = useSkin();
    const { isLocked, ...shown } = useValues(form, (values) => ({
      ...frameOf(options, values),
      value: values[key] as string,
      placeholder: word(options.placeholder, values),
      unitText: word(options.unit, values),
    }));
    // A refused change is never written, so the entry keeps its former text. For example, with
    // "12" stored and "12x" refused, the message appears and the form still holds "12".
    const take = (text: string) => {
      // The former text is read from the form at the moment of typing, not from the last render.
      const problem = options.refuses?.(text, form.values[key] as string);
      if (problem) showMessage('error', problem);
      else write(form, key, text);
    };
    return (
      <InputCard
        {...shown}
        {...{ multiline, keyboardType, keepPoint, maxNum }}
        dropsEmoji={dropsEmoji === true || dropsEmoji === skin}
        editable={!isLocked}
        maxLength={typeof maxLength === 'number' ? maxLength : maxLength[skin]}
        onChangeText={take}
      />
    );
  }, options);
}

/**
 * `locked` and `note` are left out because the text areas are given neither.
 */
export interface AreaOptions<V> extends Omit<RowOptions<V>, 'locked' | 'note'> {
  maxLength?: number;
  placeholder?: Wording<V>;
  /** Blanks don't count against the limit. */
  visibleOnly?: boolean;
}

export function areaRow<V>(key: KeyOf<V, string>, options: AreaOptions<V>) {
  return rowOf<V>(function AreaRow({ form }) {
    // frameOf returns `isLocked` and `note` for every row; they are taken out here so that the
    // spread below doesn't hand them to the text areas.
    const { isLocked, note, ...shown } = useValues(form, (values) => ({
      ...frameOf(options, values),
      textValue: values[key] as string,
      placeholder: word(options.placeholder ?? 'mobile.module.common.pleaseenter', values),
      maxLength: options.maxLength,
    }));
    const take = (text: string) => write(form, key, text);
    // The choice rests on a fixed option, so a row keeps the same component for its whole life and
    // never loses focus by switching. Only the first variant is told to show its count.
    return options.visibleOnly ? (
      <RemarkTextArea {...shown} onChangeText={take} showCount />
    ) : (
      <TextAreaCard {...shown} onChangeText={take} />
    );
  }, options);
}

/**
 * The area code is kept without its plus sign, which is added where the phone is shown.
 */
export interface Phone {
  areaCode: string;
  number: string;
}

/**
 * A function rather than a constant, so that each form starts with an object of its own. "86"
 * stands in where no area code can be judged.
 */
export const emptyPhone = (): Phone => ({ areaCode: judgeAreaCode() || '86', number: '' });

/** "+86 13800000000", or "" without a number. */
export const phoneText = ({ areaCode, number }: Phone) => number.trim() && `+${areaCode} ${number.trim()}`;

/**
 * Both parts of the phone live under one key, so a change to either must write the whole object.
 */
export function phoneRow<V>(key: KeyOf<V, Phone>, options: RowOptions<V> & { maxLength?: number }) {
  return rowOf<V>(function PhoneRow({ form }) {
    const { isLocked, areaCode, number, ...shown } = useValues(form, (values) => ({
      ...frameOf(options, values),
      ...(values[key] as Phone),
    }));
    // Merges into the phone that the form holds now, not the one last drawn, because the area code
    // page calls back after an unknown time. With "86" and "138" stored, choosing "852" gives
    // "852" and "138"; the typed number survives.
    const take = (part: Partial<Phone>) => write(form, key, { ...(form.values[key] as Phone), ...part });
    const chooseAreaCode = () =>
      NavigationService.goToRouterName('AreaCodeUi', { selectCallback: (code) => take({ areaCode: code }) });
    return (
      <InputCard
        {...shown}
        editable={!isLocked}
        keyboardType="number-pad"
        maxLength={options.maxLength ?? 40}
        onChangeText={(text) => take({ number: cleanPhone(text, areaCode) })}
        tag={{
          text: `+${areaCode}`,
          label: t('mobile.apply.areacode', { areaCode }),
          onPress: chooseAreaCode,
        }}
        value={number}
      />
    );
  }, options);
}
