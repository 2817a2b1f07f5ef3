/** Runs in the page before the app: counts the components that React calls, also in a production build. */
declare global {
  interface Window {
    renderedComponents: number;
  }
}

interface Fiber {
  tag: number;
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
}

// React's own numbers: functions, classes, forwarded references and memoised components.
const COMPONENTS = [0, 1, 11, 14, 15];
const PERFORMED_WORK = 1;

function count(fiber: Fiber) {
  if (COMPONENTS.includes(fiber.tag) && fiber.flags & PERFORMED_WORK) window.renderedComponents += 1;
  // React leaves the children of a component alone when nothing below it has changed.
  if (fiber.child === fiber.alternate?.child) return;
  for (let child = fiber.child; child; child = child.sibling) count(child);
}

window.renderedComponents = 0;
Object.assign(window, {
  __REACT_DEVTOOLS_GLOBAL_HOOK__: {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_: number, root: { current: Fiber }) => count(root.current),
    onCommitFiberUnmount: () => undefined,
    onPostCommitFiberRoot: () => undefined,
  },
});

export {};
