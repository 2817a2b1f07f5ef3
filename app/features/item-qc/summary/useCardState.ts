import { useMemo, useState } from 'react';
import { useBubble } from './useBubble';

const NO_MENU = -1;

/** What is open on the summary's cards. It lies outside them, as the list hands a card on to other tasks. */
export function useCardState(isGrn: boolean, onMissing: (taskId: string) => void) {
  const [expandedId, setExpandedId] = useState('');
  const [menuIndex, setMenuIndex] = useState(NO_MENU);
  const [returnedInfoId, toggleReturnedInfo] = useBubble<string>();
  return useMemo(
    () => ({
      isGrn,
      expandedId,
      menuIndex,
      returnedInfoId,
      setMenuIndex,
      toggleReturnedInfo,
      toggleDetails: (taskId: string) => setExpandedId((open) => (open === taskId ? '' : taskId)),
      onMissing,
    }),
    [isGrn, expandedId, menuIndex, returnedInfoId, toggleReturnedInfo, onMissing],
  );
}

export type CardState = ReturnType<typeof useCardState>;
