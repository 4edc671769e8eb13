import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { ModalHandle } from '@/ui/overlays/ModalBox';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

export const optionPickerType = { singleMode: 1, mutiMode: 2 } as const;

/** The second choices for each first one; either as a map or as two lists in the same order. */
type LinkedOptions = Record<string, string[]> | { firstData: string[]; secondData: string[][] };

export interface OptionPickerHandle {
  toggle(): void;
}

interface OptionPickerProps {
  ref?: Ref<OptionPickerHandle>;
  /** One of `optionPickerType`. */
  component?: 1 | 2;
  pickerData?: string[];
  dateData?: LinkedOptions;
  /** The chosen texts, one for each wheel. */
  selectedValue?: string[];
  pickerTitle?: string;
  /** Open from the start; a change opens or closes it. */
  showPicker?: boolean;
  onPickerDone?: (chosen: string[]) => void;
  onPickerCancel?: () => void;
}

const isInLists = (data: LinkedOptions): data is { firstData: string[]; secondData: string[][] } =>
  Array.isArray(data.firstData) && Array.isArray((data.secondData as unknown[] | undefined)?.[0]);

function columns(
  { component = 1, pickerData = [], dateData = {} }: OptionPickerProps,
  first: string | undefined,
) {
  if (component === 1) return [pickerData];
  const firsts = isInLists(dateData) ? dateData.firstData : Object.keys(dateData);
  const seconds = isInLists(dateData) ? dateData.secondData : Object.values(dateData);
  return [firsts, seconds[Math.max(0, firsts.indexOf(first ?? ''))] ?? []];
}

/** Picks one text from a list, or two from lists that depend on each other. */
export function OptionPicker(props: OptionPickerProps) {
  const { showPicker = false, selectedValue = [] } = props;
  const [isOpen, setOpen] = useState(showPicker);
  const [turned, setTurned] = useState<string[]>();
  const [asked, setAsked] = useState(showPicker);
  if (asked !== showPicker) {
    setAsked(showPicker);
    setOpen(!isOpen);
  }
  const sheet = useRef<ModalHandle>(null);
  useImperativeHandle(props.ref, () => ({ toggle: () => setOpen(!isOpen) }));
  useEffect(() => {
    if (isOpen) sheet.current?.open();
    else sheet.current?.close();
  }, [isOpen]);

  const wanted = turned ?? selectedValue;
  const lists = columns(props, wanted[0]);
  const chosen = lists.map((list, i) => (list.includes(wanted[i] ?? '') ? wanted[i]! : (list[0] ?? '')));

  const hide = () => {
    setOpen(false);
    setTurned(undefined);
  };
  return (
    <PickerSheet
      onCancel={() => {
        hide();
        props.onPickerCancel?.();
      }}
      onConfirm={() => {
        hide();
        props.onPickerDone?.(chosen);
      }}
      ref={sheet}
      title={props.pickerTitle}
    >
      {lists.map((list, i) => (
        <Wheel
          index={Math.max(0, list.indexOf(chosen[i]!))}
          items={list}
          // biome-ignore lint/suspicious/noArrayIndexKey: the first wheel stays the first
          key={i}
          label={props.pickerTitle ?? ''}
          onChange={(index) => setTurned(chosen.map((text, at) => (at === i ? list[index]! : text)))}
        />
      ))}
    </PickerSheet>
  );
}
