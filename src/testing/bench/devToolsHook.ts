interface Fiber {
  type: { displayName?: string; name?: string; render?: { name?: string } } | string | null;
  flags: number;
  alternate: Fiber | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/** React's flag for a component whose function ran in this commit. */
const PERFORMED_WORK = 1;

let onRender: ((name: string) => void) | undefined;

export function watchRenders(listener: typeof onRender): void {
  onRender = listener;
}

function visit(fiber: Fiber): void {
  const { type, alternate } = fiber;
  if (type && typeof type !== 'string' && (!alternate || fiber.flags & PERFORMED_WORK)) {
    onRender?.(type.displayName ?? type.name ?? type.render?.name ?? '');
  }
  // A subtree that React skipped still carries the flags of an earlier commit.
  if (fiber.child === alternate?.child) return;
  for (let child = fiber.child; child; child = child.sibling) visit(child);
}

/** The hook that React's developer tools use. The renderer looks for it once, when it is loaded. */
const hook = {
  supportsFiber: true,
  renderers: new Map(),
  inject: () => 1,
  onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => onRender && visit(root.current),
  onCommitFiberUnmount() {},
};

Object.assign(globalThis, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
