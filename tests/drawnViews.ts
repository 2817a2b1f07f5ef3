/** What the app gave a view, a text, a field or a drawing. */
export interface Drawn {
  kind: string;
  props: { readonly [name: string]: unknown };
  style: Style;
}

export interface Style {
  readonly [name: string]: unknown;
}

/** React's own record of a component or an element. */
interface Fiber {
  type: { displayName?: string } | string | null;
  memoizedProps: Drawn['props'];
  stateNode: { tag?: unknown } | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

const nameOf = ({ type }: Fiber) => (typeof type === 'object' ? type?.displayName : undefined);

/** Gives nothing for other components: they only pass on their props, or are another library's. */
function readDrawn(fiber: Fiber): Drawn | undefined {
  const { memoizedProps: props, stateNode } = fiber;
  const kind = stateNode?.tag === 'svg' ? 'Svg' : nameOf(fiber);
  if (!kind || !['Svg', 'Text', 'TextInput', 'View'].includes(kind)) return undefined;
  return { kind, props, style: flatten(props.style) };
}

function flatten(style: unknown): Style {
  if (Array.isArray(style)) return Object.assign({}, ...style.map(flatten));
  return Object.fromEntries(Object.entries(style || {}).filter(([, value]) => value !== undefined));
}

export type DrawnViews = ReadonlyMap<unknown, Drawn | undefined>;

/** Finds what was drawn, by element. React keeps outdated records too, so this starts at the current root. */
export function readViews(root: HTMLElement): DrawnViews {
  const views = new Map<unknown, Drawn | undefined>();
  const [, container] = Object.entries(root).find(([name]) => name.startsWith('__reactContainer$')) ?? [];
  const left: { fiber: Fiber; drawn?: Drawn }[] = [{ fiber: container.stateNode.current }];
  for (let next = left.pop(); next; next = left.pop()) {
    const { fiber, drawn } = next;
    // Android draws its own switch.
    if (nameOf(fiber) === 'Switch') continue;
    const isElement = typeof fiber.type === 'string';
    if (isElement) views.set(fiber.stateNode, drawn);
    const inside = isElement ? undefined : (readDrawn(fiber) ?? drawn);
    for (let { child } = fiber; child; child = child.sibling) left.push({ fiber: child, drawn: inside });
  }
  return views;
}
