import type { MouseEvent, ReactNode } from 'react';
import { isStray, onUntaken } from './strayPress';

function onClick(event: MouseEvent<HTMLElement>) {
  // The browser counts the clicks that follow each other at one place.
  if (!isStray(event.target as HTMLElement, event, event.detail > 1)) return;
  event.stopPropagation();
  event.preventDefault();
}

/** A control stops the click that it takes, so a click that bubbles up to here was taken by none. */
export const PressGuard = ({ children }: { children: ReactNode }) => (
  // biome-ignore lint/a11y/noStaticElementInteractions: it only watches
  <div onClick={onUntaken} onClickCapture={onClick} role="presentation" style={{ display: 'contents' }}>
    {children}
  </div>
);
