import { useRef } from 'react';
import { useIsInFront } from '@/core/navigation/screenFocus';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';

/**
 * The view model for a manager's screen. Leaving the screen clears the state, though the screen is still
 * fading out. So from then on this returns what the screen showed last.
 */
export function useManagerViewModel() {
  const current = useInwardingLoaderViewModel();
  const shown = useRef(current);
  const isInFront = useIsInFront();
  if (isInFront) shown.current = current;
  return shown.current;
}
