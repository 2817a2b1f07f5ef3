import { act, useState } from 'react';
import { AppRegistry, Text, TouchableOpacity, View } from 'react-native';
import { ModalWindow } from './ModalWindow';
import { PressGuard } from './PressGuard';
import { takesRepeats } from './strayPress';
import { WindowContent } from './WindowContent';

// React Native's real renderer, touch handling and windows. Only the native side is a stand-in.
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
const mockFlat = (node: Node): Node[] => [node, ...node.children.flatMap(mockFlat)];
const mockNodes = () => drawn.flatMap(mockFlat);

jest.mock('react-native/src/private/webapis/dom/nodes/specs/NativeDOM', () => ({
  __esModule: true,
  default: {
    linkRootNode: () => ({}),
    measure: (_node: Node, tell: (...box: number[]) => void) => tell(0, 0, 360, 720, 0, 0),
    getParentNode: (node: Node) =>
      mockNodes().find(({ children }) => children.some(({ tag }) => tag === node.tag))?.handle,
    compareDocumentPosition(node: Node, other: Node) {
      const content = mockNodes().find(({ tag }) => tag === node.tag);
      return content && mockFlat(content).some(({ tag }) => tag === other.tag) ? 16 : 1;
    },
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
interface ButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}
const Button = ({ title, ...props }: ButtonProps) => (
  <TouchableOpacity {...props} testID={`around ${title}`}>
    <Text testID={title}>{title}</Text>
  </TouchableOpacity>
);
let answer: () => void;
function Screen() {
  const [reviews, setReviews] = useState(['first', 'second', 'third']);
  const [isReported, setReported] = useState(false);
  const [units, setUnits] = useState(0);
  const [step, setStep] = useState<'SUBMIT' | 'WAIT' | 'FINISH'>('SUBMIT');
  answer = () => setStep('FINISH');
  const accept = () => {
    onDone(reviews[0]);
    setReviews(reviews.slice(1));
  };
  return (
    <PressGuard>
      <WindowContent>
        <Text testID="ground">{`${units} units`}</Text>
        <View ref={takesRepeats}>
          <Button onPress={() => setUnits(units + 1)} title="+" />
        </View>
        <Button onPress={accept} title="ACCEPT" />
        <Button onPress={() => setReported(true)} title="REPORT" />
        <Button
          disabled={step === 'WAIT'}
          onPress={() => {
            if (step === 'FINISH') onDone('finished');
            setStep(step === 'FINISH' ? 'SUBMIT' : 'WAIT');
          }}
          title={step}
        />
      </WindowContent>
      <ModalWindow onRequestClose={() => {}} visible={isReported}>
        <Text testID="ground of the window">Sure?</Text>
        <Button onPress={() => onDone('confirmed')} title="YES" />
      </ModalWindow>
    </PressGuard>
  );
}

let now = 1000;
jest.spyOn(Date, 'now').mockImplementation(() => now);
async function touch(testID: string, { afterMs = 1000, pageY = 600, end = 'topTouchEnd' } = {}) {
  now += afterMs;
  const node = mockNodes().find(({ props }) => props?.testID === testID);
  const finger = { identifier: 0, pageX: 180, pageY, timestamp: now };
  await act(async () => {
    dispatch(node?.handle, 'topTouchStart', { ...finger, changedTouches: [finger], touches: [finger] });
    dispatch(node?.handle, end, { ...finger, changedTouches: [finger], touches: [] });
  });
}

test('of presses that follow each other at once at one place only the first counts', async () => {
  AppRegistry.registerComponent('Screen', () => Screen);
  await act(async () => AppRegistry.runApplication('Screen', { rootTag: 1, fabric: true }));

  // The next review stands under the finger.
  await touch('ACCEPT');
  await touch('around ACCEPT', { afterMs: 300 });
  await touch('ACCEPT', { afterMs: 300 });
  expect(onDone.mock.calls).toEqual([['first']]);
  await touch('ACCEPT');
  expect(onDone).toHaveBeenLastCalledWith('second');

  // A window has opened under the finger.
  await touch('REPORT');
  await touch('YES', { afterMs: 200 });
  expect(onDone).toHaveBeenLastCalledWith('second');
  // Elsewhere on the screen nobody presses by mistake.
  await touch('YES', { afterMs: 100, pageY: 500 });
  expect(onDone).toHaveBeenLastCalledWith('confirmed');

  // A stepper counts each of several quick presses, but none right after a press on another control.
  await touch('+');
  await touch('around +', { afterMs: 80 });
  await touch('+', { afterMs: 80 });
  await touch('REPORT');
  await touch('+', { afterMs: 80 });
  expect(mockNodes().some(({ props }) => props?.text === '3 units')).toBe(true);

  // Neither a touch that scrolls nor one beside the controls is a press.
  await touch('ACCEPT', { end: 'topTouchCancel' });
  await touch('ACCEPT', { afterMs: 100 });
  expect(onDone).toHaveBeenLastCalledWith('third');
  for (const [ground, pageY] of [
    ['ground', 400],
    ['ground of the window', 300],
  ] as const) {
    onDone.mockClear();
    await touch(ground, { pageY });
    await touch('YES', { afterMs: 100, pageY });
    expect(onDone).toHaveBeenCalledWith('confirmed');
  }

  // Who waits for an answer goes on pressing, on the button that is disabled meanwhile or on what covers it.
  for (const covered of ['WAIT', 'ground', 'ground of the window']) {
    onDone.mockClear();
    await touch('SUBMIT');
    await touch(covered);
    await touch(covered);
    await act(async () => answer());
    await touch('FINISH', { afterMs: 200 });
    expect(onDone).not.toHaveBeenCalled();
    await touch('FINISH');
    expect(onDone).toHaveBeenCalledWith('finished');
  }

  // Who waits for nothing has only missed the button.
  await touch('YES');
  onDone.mockClear();
  await touch('ground of the window', { afterMs: 60_000 });
  await touch('YES', { afterMs: 100 });
  expect(onDone).toHaveBeenCalledWith('confirmed');
});
