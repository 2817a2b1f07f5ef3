import type { Dispatch, SetStateAction } from 'react';
import type { RTVTask } from '../types';

/** What lies over the list of tasks. Nothing is scanned below it. */
export type Overlay =
  | { kind: 'none' | 'picture' | 'completion' }
  | { kind: 'barcode'; typed: string }
  | { kind: 'variants'; tasks: RTVTask[] }
  | { kind: 'undo'; task: RTVTask };

export const NO_OVERLAY: Overlay = { kind: 'none' };

/** Takes an overlay away, unless the worker has gone on to another. */
export const without =
  (kind: Overlay['kind']) =>
  (current: Overlay): Overlay =>
    current.kind === kind ? NO_OVERLAY : current;

export interface Alert {
  message: string;
  button?: string;
}

/** What a request may change on the page when its answer comes. */
export interface JobPage {
  setOverlay: Dispatch<SetStateAction<Overlay>>;
  setAlert: (alert: Alert) => void;
  refetch: () => void;
}
