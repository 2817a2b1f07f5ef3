import type { MouseEvent, ReactNode } from 'react';
import { isStray } from './strayPress';

function onClick(event: MouseEvent<HTMLElement>) {
  // The browser counts the clicks that follow each other at one place.
  if (!isStray(event.target as HTMLElement, event.detail > 1)) return;
  event.stopPropagation();
  event.preventDefault();
}

export const PressGuard = ({ children }: { children: ReactNode }) => (
  <div onClickCapture={onClick} style={{ display: 'contents' }}>
    {children}
  </div>
);
