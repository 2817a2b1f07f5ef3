/** Runs in the page before the app: notes the components that React calls, also in a production build. */
declare global {
  interface Window {
    /** Every component drawn since the list was emptied, as the text of the order card or view it belongs to. */
    drawn: string[];
  }
}

interface Fiber {
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  return: Fiber | null;
  alternate: Fiber | null;
  stateNode: unknown;
}

/** The flag with which React marks a component that it has called. */
const PERFORMED_WORK = 1;

/** The fiber's element, or the nearest one in the given direction. */
function findElement(fiber: Fiber | null, direction: 'child' | 'return'): Element | undefined {
  if (!fiber || fiber.stateNode instanceof Element) return fiber?.stateNode as Element | undefined;
  return findElement(fiber[direction], direction);
}

function textOf(fiber: Fiber) {
  const element = findElement(fiber, 'child') ?? findElement(fiber, 'return');
  return (element?.closest('[data-testid="order-job-card-main"]') ?? element)?.textContent ?? '';
}

function visit(fiber: Fiber) {
  if (fiber.flags & PERFORMED_WORK) window.drawn.push(textOf(fiber));
  // React leaves the children of a component alone when nothing below it has changed.
  if (fiber.child === fiber.alternate?.child) return;
  for (let child = fiber.child; child; child = child.sibling) visit(child);
}

window.drawn = [];
Object.assign(window, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) => visit(root.current),
    onCommitFiberUnmount: () => undefined,
    onPostCommitFiberRoot: () => undefined,
  },
});

export {};
