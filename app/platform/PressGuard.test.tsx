import { act, useState } from 'react';
import { AppRegistry, Modal, Text, TouchableOpacity } from 'react-native';
import { PressGuard } from './PressGuard';

// React Native's own renderer, touch handling and windows; only the native side of the tree is played.
jest.unmock('react-native/Libraries/Components/View/View');
jest.unmock('react-native/Libraries/Components/View/ViewNativeComponent');
jest.unmock('react-native/Libraries/Modal/Modal');
jest.unmock('react-native/Libraries/NativeComponent/NativeComponentRegistry');
jest.unmock('react-native/Libraries/Text/Text');

interface Node {
  tag: number;
  props: { testID?: string; text?: string } | null;
  handle: unknown;
  children: Node[];
}
let drawn: Node[] = [];
let dispatch: (handle: unknown, type: string, touch: object) => void;
const flat = (node: Node): Node[] => [node, ...node.children.flatMap(flat)];
/** A node and what lies in it, as it is drawn now. */
const mockContent = ({ tag }: Node) =>
  drawn
    .flatMap(flat)
    .filter((node) => node.tag === tag)
    .flatMap(flat);

jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: {
    linkRootNode: () => ({}),
    measure: (_node: Node, tell: (...box: number[]) => void) => tell(0, 0, 360, 720, 0, 0),
    getTextContent: (node: Node) =>
      mockContent(node)
        .map(({ props }) => props?.text)
        .join(''),
    compareDocumentPosition: (node: Node, other: Node) =>
      mockContent(node).some(({ tag }) => tag === other.tag) ? 16 : 1,
  },
}));
Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
  nativeFabricUIManager: {
    createNode: (tag: number, _view: string, _root: number, props: object, handle: unknown) => ({
      tag,
      props,
      handle,
      children: [],
    }),
    cloneNodeWithNewProps: (node: Node, props: object) => ({ ...node, props: { ...node.props, ...props } }),
    cloneNodeWithNewChildren: (node: Node) => ({ ...node, children: [] }),
    cloneNodeWithNewChildrenAndProps: (node: Node, props: object) => ({
      ...node,
      props: { ...node.props, ...props },
      children: [],
    }),
    createChildSet: () => [],
    appendChild: (node: Node, child: Node) => node.children.push(child),
    appendChildToSet: (set: Node[], child: Node) => set.push(child),
    completeRoot(_root: number, set: Node[]) {
      drawn = set;
    },
    registerEventHandler(handler: typeof dispatch) {
      dispatch = handler;
    },
    setIsJSResponder() {},
    unstable_getCurrentEventPriority: () => 2,
  },
});

const onDone = jest.fn();
const Button = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <TouchableOpacity onPress={onPress} testID={`around ${title}`}>
    <Text testID={title}>{title}</Text>
  </TouchableOpacity>
);
function Screen() {
  const [isReported, setReported] = useState(false);
  const [units, setUnits] = useState(0);
  return (
    <PressGuard>
      <Text testID="units">{units}</Text>
      <Button onPress={() => setUnits(units + 1)} title="+" />
      <Button
        onPress={() => (isReported ? onDone('finished') : setReported(true))}
        title={isReported ? 'FINISH' : 'REPORT'}
      />
      <Modal visible={isReported}>
        <Button onPress={() => onDone('confirmed')} title="YES" />
      </Modal>
    </PressGuard>
  );
}

let now = 1000;
async function touch(testID: string, { afterMs = 1000, pageY = 600, end = 'topTouchEnd' } = {}) {
  now += afterMs;
  const node = drawn.flatMap(flat).find(({ props }) => props?.testID === testID);
  const finger = { identifier: 0, pageX: 180, pageY, timestamp: now };
  await act(async () => {
    dispatch(node?.handle, 'topTouchStart', { ...finger, changedTouches: [finger], touches: [finger] });
    dispatch(node?.handle, end, { ...finger, changedTouches: [finger], touches: [] });
  });
}

test('the second half of a double press meets nothing new', async () => {
  AppRegistry.registerComponent('Screen', () => Screen);
  await act(async () => AppRegistry.runApplication('Screen', { rootTag: 1, fabric: true }));
  await touch('REPORT');
  await touch('around FINISH', { afterMs: 200 });
  await touch('YES', { afterMs: 200 });
  expect(onDone).not.toHaveBeenCalled();
  await touch('YES', { afterMs: 200 });
  expect(onDone).toHaveBeenLastCalledWith('confirmed');
  // Elsewhere on the screen nobody presses by mistake.
  await touch('FINISH', { afterMs: 100, pageY: 500 });
  expect(onDone).toHaveBeenLastCalledWith('finished');

  await touch('+');
  await touch('around +', { afterMs: 80 });
  await touch('+', { afterMs: 80 });
  expect(drawn.flatMap(flat).some(({ props }) => props?.text === '3')).toBe(true);

  // A touch that scrolls is no first half.
  await touch('+', { end: 'topTouchCancel' });
  await touch('YES', { afterMs: 100 });
  expect(onDone).toHaveBeenLastCalledWith('confirmed');
});
