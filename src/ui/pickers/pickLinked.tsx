/*
 * Shows two wheels and resolves to the chosen pair, or to undefined. The state is a pair of
 * positions, the first among the options that have children, the second among the children of that
 * option; both change in one step, so that they fit together.
 */
import { type Abortable, present } from '@/ui/overlays/present';
import { PickerSheet } from './PickerSheet';
import { useChoice } from './useChoice';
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
  // Without this the second wheel could be empty. Positions count in this shorter list, not in
  // props.options.
  const options = props.options.filter((option) => childrenOf(option).length > 0);
  const [[first, second], setAt, newest] = useChoice<[number, number]>(() => {
    const within = options.map((option) =>
      childrenOf(option).findIndex((child) => isSelected?.(option, child)),
    );
    // The first match wins; without one both wheels start at the top.
    const at = within.findIndex((index) => index >= 0);
    return at < 0 ? [0, 0] : [at, within[at]!];
  });
  const childrenAt = (at: number) => (options[at] === undefined ? [] : childrenOf(options[at]));
  const turnFirst = (next: number) =>
    setAt(([from, at]) => {
      // The second wheel keeps its text where it can: from a year with 11 and 12 to one with 01
      // and 12, 12 stays, while 11 becomes 01.
      const same = childrenAt(next)
        .map(childLabel)
        .indexOf(childLabel(childrenAt(from)[at]!));
      return [next, Math.max(0, same)];
    });
  // The wheel may still show a longer list than the newest first choice has.
  const turnSecond = (next: number) => setAt(([at]) => [at, Math.min(next, childrenAt(at).length - 1)]);
  const confirm = () => {
    const [at, childAt] = newest.current;
    const option = options[at];
    // Nothing was on offer, so there is no pair to give.
    if (option === undefined) onCancel();
    else onAnswer([option, childrenOf(option)[childAt]!]);
  };
  return (
    <PickerSheet onCancel={onCancel} onConfirm={confirm} title={title}>
      <Wheel index={first} items={options.map(label)} label={title} onChange={turnFirst} />
      <Wheel index={second} items={childrenAt(first).map(childLabel)} label={title} onChange={turnSecond} />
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
