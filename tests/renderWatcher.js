// Runs in the page before the app. Notes every component that React draws in `window.drawn`: the text of the order
// card or view that the component belongs to.

const isElement = (fiber) => fiber.stateNode instanceof Element;

const elementInside = (fiber) => {
  if (!fiber) return undefined;
  return isElement(fiber) ? fiber.stateNode : elementInside(fiber.child);
};

const elementAround = (fiber) => {
  if (!fiber) return undefined;
  return isElement(fiber) ? fiber.stateNode : elementAround(fiber.return);
};

const textOf = (fiber) => {
  const element = elementInside(fiber) ?? elementAround(fiber);
  return (element?.closest('[data-testid="order-job-card-main"]') ?? element)?.textContent ?? '';
};

const visit = (fiber, before) => {
  // React sets the first flag when it has called a component's function.
  if (fiber.flags & 1) window.drawn.push(textOf(fiber));
  if (fiber.child === before?.child) return;
  for (let child = fiber.child; child; child = child.sibling) visit(child, child.alternate);
};

window.drawn = [];
window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
  supportsFiber: true,
  inject: () => 1,
  onCommitFiberRoot: (_renderer, root) => visit(root.current, root.current.alternate),
  onCommitFiberUnmount: () => undefined,
};
