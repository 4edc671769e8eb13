import { useState } from 'react';
import { type Abortable, present } from '@/ui/overlays/present';
import { PickerSheet } from './PickerSheet';
import { Wheel } from './Wheel';

interface Options<A, B> extends Abortable {
  title?: string;
  options: readonly A[];
  /** What the second wheel offers for a choice of the first. */
  childrenOf: (option: A) => readonly B[];
  label?: (option: A) => string;
  childLabel?: (child: B) => string;
  isSelected?: (option: A, child: B) => boolean;
}

interface Props<A, B> extends Options<A, B> {
  onAnswer: (chosen: [A, B]) => void;
  onCancel: () => void;
}

function LinkedWheels<A, B>(props: Props<A, B>) {
  const {
    title = '',
    childrenOf,
    label = String,
    childLabel = String,
    isSelected,
    onAnswer,
    onCancel,
  } = props;
  const options = props.options.filter((option) => childrenOf(option).length > 0);
  const [[first, second], setAt] = useState<[number, number]>(() => {
    const within = options.map((option) =>
      childrenOf(option).findIndex((child) => isSelected?.(option, child)),
    );
    const at = within.findIndex((index) => index >= 0);
    return at < 0 ? [0, 0] : [at, within[at]!];
  });
  const option = options[first];
  const children = option === undefined ? [] : childrenOf(option);
  const turnFirst = (next: number) => {
    const same = childrenOf(options[next]!).map(childLabel).indexOf(childLabel(children[second]!));
    setAt([next, Math.max(0, same)]);
  };
  return (
    <PickerSheet
      onCancel={onCancel}
      onConfirm={() => (option === undefined ? onCancel() : onAnswer([option, children[second]!]))}
      title={title}
    >
      <Wheel index={first} items={options.map(label)} label={title} onChange={turnFirst} />
      <Wheel
        index={second}
        items={children.map(childLabel)}
        label={title}
        onChange={(next) => setAt([first, next])}
      />
    </PickerSheet>
  );
}

/** Two wheels, of which the second depends on the first. */
export function pickLinked<A, B>(options: Options<A, B>): Promise<[A, B] | undefined> {
  return present<[A, B]>(
    (answer, cancel) => <LinkedWheels {...options} onAnswer={answer} onCancel={cancel} />,
    options,
  );
}
