import { useMemo, useState } from 'react';
import { useBubble } from './useBubble';

/** What is open on the summary's cards. It lies outside them, as the list hands a card on to other tasks. */
export function useCardState(isGrn: boolean, onMissing: (taskId: string) => void) {
  const [expandedId, setExpandedId] = useState('');
  const [menuId, setMenuId] = useState('');
  const [returnedInfoId, toggleReturnedInfo] = useBubble<string>();
  return useMemo(
    () => ({
      isGrn,
      expandedId,
      menuId,
      returnedInfoId,
      setMenuId,
      toggleReturnedInfo,
      toggleDetails: (taskId: string) => setExpandedId((open) => (open === taskId ? '' : taskId)),
      onMissing,
    }),
    [isGrn, expandedId, menuId, returnedInfoId, toggleReturnedInfo, onMissing],
  );
}

export type CardState = ReturnType<typeof useCardState>;
