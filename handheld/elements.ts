/** The element with this id, which the page holds from the start. */
export function part<T extends HTMLElement>(id: string, kind: new () => T): T {
  const element = document.getElementById(id);
  if (!(element instanceof kind)) throw new Error(`The page lacks ${id}`);
  return element;
}

type Child = Node | string;

export function make(tag: keyof HTMLElementTagNameMap, ...children: Child[]): HTMLElement {
  const element = document.createElement(tag);
  element.append(...children);
  return element;
}

export function makeButton(onPress: () => void, ...children: Child[]): HTMLElement {
  const button = make('button', ...children);
  button.setAttribute('type', 'button');
  button.addEventListener('click', onPress);
  return button;
}

/** Shows new children only when the content they stand for has changed, so that focus and scrolling stay. */
export function showWhenChanged(element: HTMLElement, content: unknown, children: () => Child[]) {
  const key = JSON.stringify(content);
  if (element.dataset.shown === key) return;
  element.dataset.shown = key;
  element.replaceChildren(...children());
}
