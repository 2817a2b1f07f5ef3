import { useRef } from 'react';
import { useIsInFront } from '@/core/navigation/screenFocus';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';

/**
 * The view model for a manager's screen. Leaving one clears the store while the screen is still fading out, so it goes
 * on showing what it showed last.
 */
export function useManagerViewModel() {
  const current = useInwardingLoaderViewModel();
  const shown = useRef(current);
  const isInFront = useIsInFront();
  if (isInFront) shown.current = current;
  return shown.current;
}
