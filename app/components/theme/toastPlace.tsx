import { NavigationContext } from '@react-navigation/native';
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import type { View } from 'react-native';
import { useInterval } from '@/core/utils/timerHooks';
import { getFocusedField } from '@/platform/focusedField';

/** Room for one row of buttons below the toast, also where none can be measured, as in a web page. */
const LOWEST = 88;
const GAP = 8;
/** Narrower buttons belong to a card of a list; a toast that dodged them would jump as the list scrolls. */
const LEAST_SHARE_OF_WIDTH = 1 / 3;
/** A taller sheet leaves no room above it, so the toast lies on it and spares only its buttons. */
const MOST_SHARE_OF_HEIGHT = 2 / 3;
/** Sheets and the keypad slide without a change of layout, so nothing tells when they have moved. */
const MEASURE_EVERY_MS = 100;

interface Box {
  top: number;
  bottom: number;
  width: number;
}

/**
 * How far above the lower edge of `area` a bar must stand to cover none of `boxes`, if it can. Narrow boxes
 * and very high ones don't count.
 */
function findPlace(area: Box, barHeight: number, boxes: (Box | undefined)[]) {
  const lowestFirst = boxes
    .filter((box) => box !== undefined)
    .filter(({ width }) => width >= area.width * LEAST_SHARE_OF_WIDTH)
    .filter(({ top, bottom }) => bottom - top <= (area.bottom - area.top) * MOST_SHARE_OF_HEIGHT)
    .sort((a, b) => b.bottom - a.bottom);
  let edge = area.bottom - LOWEST;
  for (const { top, bottom } of lowestFirst) {
    if (top < edge && bottom > edge - barHeight) edge = top - GAP;
  }
  return edge - barHeight < area.top ? undefined : Math.round(area.bottom - edge);
}

const boxOf = (view: object | null) =>
  (view as { getBoundingClientRect?: () => Box } | null)?.getBoundingClientRect?.();

/** The controls of one window. Each tells where it is, or nothing while its screen is covered. */
const Controls = createContext(new Set<() => Box | undefined>());

/** A window of its own, whose toast heeds only the controls inside it. */
export function ToastWindow({ children }: { children: ReactNode }) {
  const [controls] = useState(() => new Set<() => Box | undefined>());
  return <Controls value={controls}>{children}</Controls>;
}

/** The `ref` for a control that the toast must not cover. The shared buttons, sheets and keypad have it. */
export function useClearOfToast() {
  const controls = useContext(Controls);
  const navigation = useContext(NavigationContext);
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const measure = () => (navigation?.isFocused() === false ? undefined : boxOf(view.current));
    controls.add(measure);
    return () => {
      controls.delete(measure);
    };
  }, [controls, navigation]);
  return view;
}

/** How far above the lower edge of `area` the `bar` stands: clear of the controls and of the field being typed in. */
export function useToastPlace() {
  const controls = useContext(Controls);
  const area = useRef<View>(null);
  const bar = useRef<View>(null);
  const [bottom, setBottom] = useState(LOWEST);
  const place = useCallback(() => {
    const areaBox = boxOf(area.current);
    const barBox = boxOf(bar.current);
    if (!areaBox || !barBox) return;
    const barHeight = Math.round(barBox.bottom - barBox.top);
    const field = boxOf(getFocusedField());
    const boxes = [...Array.from(controls, (measure) => measure()), field];
    // If no place is clear of all, only the field stays clear: a button can be pressed through the toast.
    setBottom(findPlace(areaBox, barHeight, boxes) ?? findPlace(areaBox, barHeight, [field]) ?? GAP);
  }, [controls]);
  useLayoutEffect(place, [place]);
  useInterval(place, MEASURE_EVERY_MS);
  return { area, bar, bottom };
}
