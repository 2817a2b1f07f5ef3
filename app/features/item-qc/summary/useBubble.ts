import { useCallback, useState } from 'react';
import { useDebouncedEffect } from '@/core/utils/timerHooks';

const SHOWN_MS = 3000;

/** Which one of several information bubbles is open. It closes by itself, or at a second tap. */
export function useBubble<Key>() {
  const [openKey, setOpenKey] = useState<Key>();
  useDebouncedEffect(() => setOpenKey(undefined), SHOWN_MS, [openKey]);
  const toggle = useCallback((key: Key) => setOpenKey((open) => (open === key ? undefined : key)), []);
  return [openKey, toggle] as const;
}
