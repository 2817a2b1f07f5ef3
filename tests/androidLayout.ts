import {
  Align,
  Direction,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  Overflow,
  PositionType,
  Wrap,
  type Node as YogaNode,
} from 'yoga-layout/load';
import { type Drawn, type DrawnViews, readViews, type Style } from './drawnViews';

// Lays the page out as Android does: by React Native's own engine, from the styles that the app gave its views.

export interface Part {
  element: HTMLElement | SVGElement;
  /** Absent where another library has drawn the element. */
  drawn?: Drawn;
  /** Its place and size on Android. */
  node: YogaNode;
  inside: Part[];
}

type Length = number | `${number}%`;

/** Finds the engine's value for one in a style: `FlexStart` for "flex-start". */
const option = <Option>(options: Record<string, Option | string>, value: string) =>
  options[value.replace(/(^|-)./g, (start) => start.slice(-1).toUpperCase())] as Option;

const SETTERS: Record<string, (node: YogaNode, value: never) => void> = {
  alignContent: (node, value: string) => node.setAlignContent(option(Align, value)),
  alignItems: (node, value: string) => node.setAlignItems(option(Align, value)),
  alignSelf: (node, value: string) => node.setAlignSelf(option(Align, value)),
  aspectRatio: (node, value: number) => node.setAspectRatio(value),
  columnGap: (node, value: Length) => node.setGap(Gutter.Column, value),
  display: (node, value: string) => node.setDisplay(option(Display, value)),
  flex: (node, value: number) => node.setFlex(value),
  flexBasis: (node, value: Length) => node.setFlexBasis(value),
  flexDirection: (node, value: string) => node.setFlexDirection(option(FlexDirection, value)),
  flexGrow: (node, value: number) => node.setFlexGrow(value),
  flexShrink: (node, value: number) => node.setFlexShrink(value),
  flexWrap: (node, value: string) => node.setFlexWrap(value === 'wrap' ? Wrap.Wrap : Wrap.NoWrap),
  gap: (node, value: Length) => node.setGap(Gutter.All, value),
  height: (node, value: Length) => node.setHeight(value),
  justifyContent: (node, value: string) => node.setJustifyContent(option(Justify, value)),
  maxHeight: (node, value: Length) => node.setMaxHeight(value),
  maxWidth: (node, value: Length) => node.setMaxWidth(value),
  minHeight: (node, value: Length) => node.setMinHeight(value),
  minWidth: (node, value: Length) => node.setMinWidth(value),
  overflow: (node, value: string) => node.setOverflow(option(Overflow, value)),
  position: (node, value: string) =>
    node.setPositionType(value === 'absolute' ? PositionType.Absolute : PositionType.Relative),
  rowGap: (node, value: Length) => node.setGap(Gutter.Row, value),
  width: (node, value: Length) => node.setWidth(value),
};
const EDGES = {
  '': Edge.All,
  Left: Edge.Left,
  Top: Edge.Top,
  Right: Edge.Right,
  Bottom: Edge.Bottom,
  Start: Edge.Start,
  End: Edge.End,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
};
for (const [name, edge] of Object.entries(EDGES)) {
  SETTERS[name.toLowerCase() || 'inset'] = (node, value: Length) => node.setPosition(edge, value);
  SETTERS[`border${name}Width`] = (node, value: number) => node.setBorder(edge, value);
  SETTERS[`margin${name}`] = (node, value: Length) => node.setMargin(edge, value);
  SETTERS[`padding${name}`] = (node, value: Length) => node.setPadding(edge, value);
}

function apply(node: YogaNode, style: Style) {
  for (const [name, value] of Object.entries(style)) {
    if (value !== null) SETTERS[name]?.(node, value as never);
  }
}

/** An SVG drawing's props `width` and `height` win over its style. Without any size it fills its parent. */
function drawingStyle({ props, style }: Pick<Drawn, 'props' | 'style'>): Style {
  let { width, height } = { ...style, ...props };
  if (width === undefined && height === undefined && style.position !== 'absolute') width = height = '100%';
  return width && height ? { ...style, width, height, flex: 0 } : style;
}

/** On Android a text field has a padding of its own, unless its style names one. */
function fieldStyle(style: Style): Style {
  const { padding, paddingHorizontal = padding, paddingVertical = padding } = style;
  return {
    ...(paddingHorizontal === undefined && { paddingLeft: 4, paddingRight: 4 }),
    ...(paddingVertical === undefined && { paddingBottom: 11, paddingTop: 10 }),
    ...style,
  };
}

function viewStyle({ offsetLeft, offsetWidth }: HTMLElement, style: Style): Style {
  const isFormula = String(style.width).includes('(');
  const isScrolled = style.overflowX === 'auto' || style.overflowY === 'auto';
  return {
    ...style,
    // The menu's width is a CSS formula, so its width and its place are taken from the browser.
    ...(isFormula && { left: offsetLeft, width: offsetWidth }),
    ...(isScrolled && { overflow: 'scroll' }),
  };
}

/** An element of another library keeps the size that the browser gives it, and its place if that is absolute. */
function foreignStyle(element: HTMLElement): Style {
  const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = element;
  const isAbsolute = getComputedStyle(element).position === 'absolute';
  return { width, height, ...(isAbsolute && { position: 'absolute', left, top }) };
}

const NOT_DRAWN: Pick<Drawn, 'props' | 'style'> = { props: {}, style: {} };

/** The style by which Android lays an element out. */
function androidStyle(element: Part['element'], drawn?: Drawn): Style {
  if (element instanceof SVGElement) return drawingStyle(drawn ?? NOT_DRAWN);
  if (!drawn) return foreignStyle(element);
  if (drawn.kind === 'Text') return drawn.style;
  return drawn.kind === 'TextInput' ? fieldStyle(drawn.style) : viewStyle(element, drawn.style);
}

/** Nothing narrows or moves a text while it is measured. */
const FREE = {
  'border-width': '0',
  flex: 'none',
  height: 'auto',
  margin: '0',
  'max-height': 'none',
  'max-width': '100%',
  'min-height': '0',
  'min-width': '0',
  padding: '0',
  position: 'static',
  transform: 'none',
  width: 'auto',
};
const bench = document.createElement('div');
bench.style.cssText =
  'align-items: flex-start; display: flex; flex-direction: column; position: fixed; visibility: hidden';
const sizes = new Map<string, { width: number; height: number }>();

function measureAnew(element: HTMLElement, width: number) {
  const copy = element.cloneNode(true) as HTMLElement;
  for (const [name, free] of Object.entries(FREE)) copy.style.setProperty(name, free, 'important');
  bench.style.width = `${width}px`;
  bench.append(copy);
  const size = copy.getBoundingClientRect();
  copy.remove();
  return size;
}

/** The size without the padding. */
function sizeNow(element: HTMLElement) {
  const css = getComputedStyle(element);
  const [left = 0, right = 0, top = 0, bottom = 0] = [
    css.paddingLeft,
    css.paddingRight,
    css.paddingTop,
    css.paddingBottom,
  ].map(Number.parseFloat);
  return { width: element.clientWidth - left - right, height: element.clientHeight - top - bottom };
}

/** A text's size in the browser at this width. A difference by rounding must not break it into more lines. */
function measure(element: HTMLElement, room: number) {
  const { className, clientHeight, clientWidth, innerHTML, style } = element;
  const { value, placeholder } = element as Partial<HTMLInputElement>;
  const content = innerHTML || value || placeholder;
  const key = [room, clientWidth, clientHeight, className, style.cssText, content].join('|');
  const known = sizes.get(key);
  if (known) return known;
  const now = sizeNow(element);
  const { width, height } = Math.abs(now.width - room) <= 2 ? now : measureAnew(element, room);
  const size = { width: Math.min(Math.ceil(width * 2) / 2, room), height: Math.ceil(height * 2) / 2 };
  sizes.set(key, size);
  return size;
}

/** More than any text needs for a single line. */
const ANY_WIDTH = 100_000;

/** With `display: contents` an element has no box: its children count as those of the element above. */
const childrenOf = (element: Element): (HTMLElement | SVGElement)[] =>
  [...element.children].flatMap((child) => {
    if (!(child instanceof HTMLElement)) return child as SVGElement;
    return child.style.display === 'contents' ? childrenOf(child) : child;
  });

export async function prepareLayout() {
  const yoga = await loadYoga();
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  // As React Native has it for every view.
  config.setErrata(Errata.All);
  config.setPointScaleFactor(2);

  function build(element: Part['element'], views: DrawnViews): Part {
    const drawn = views.get(element);
    const node = yoga.Node.create(config);
    apply(node, androidStyle(element, drawn));
    const part: Part = { element, drawn, node, inside: [] };

    // The size of a drawing follows from its props and style alone.
    if (element instanceof SVGElement) return part;

    // The size of a text follows from its letters. A field takes all the width that it is offered.
    const isField = drawn?.kind === 'TextInput';
    if (isField || drawn?.kind === 'Text') {
      node.setMeasureFunc((width, mode) => {
        if (mode === MeasureMode.Undefined) return measure(element, ANY_WIDTH);
        const size = measure(element, width);
        return isField ? { ...size, width } : size;
      });
      return part;
    }

    // The size of a view follows from what is inside it.
    for (const child of childrenOf(element)) {
      // On Android the view around an `<img>` is the picture.
      if (child.tagName === 'IMG') continue;
      const inner = build(child, views);
      node.insertChild(inner.node, part.inside.length);
      part.inside.push(inner);
    }
    return part;
  }

  /** Lays out the page, and each window over it. The caller frees their nodes. */
  return function layOut(root: HTMLElement): Part[] {
    const views = readViews(root);
    const page = root.firstElementChild as HTMLElement;
    if (!views.get(page)) throw new Error('React Native’s views are not recognised');
    const windows = [...document.querySelectorAll<HTMLElement>('[aria-modal]')].filter((one) =>
      views.get(one),
    );
    document.body.append(bench);
    const parts = [page, ...windows].map((element) => {
      const part = build(element, views);
      const { offsetWidth, offsetHeight } = element;
      part.node.setPositionType(PositionType.Relative);
      part.node.setWidth(offsetWidth);
      part.node.setHeight(offsetHeight);
      part.node.calculateLayout(offsetWidth, offsetHeight, Direction.LTR);
      return part;
    });
    bench.remove();
    return parts;
  };
}
