import { useMemo, useState } from 'react';
import type { MissingItem } from '../missing/useMissingItem';
import { useBubble } from './useBubble';

/** What is open on the summary's cards. Not kept in the cards, as the list reuses them for other tasks. */
export function useCardState(isGrn: boolean, menu: MissingItem['menu']) {
  const [expandedId, setExpandedId] = useState('');
  const [returnedInfoId, toggleReturnedInfo] = useBubble<string>();
  return useMemo(
    () => ({
      isGrn,
      expandedId,
      menu,
      returnedInfoId,
      toggleReturnedInfo,
      toggleDetails: (taskId: string) => setExpandedId((open) => (open === taskId ? '' : taskId)),
    }),
    [isGrn, menu, expandedId, returnedInfoId, toggleReturnedInfo],
  );
}

export type CardState = ReturnType<typeof useCardState>;
