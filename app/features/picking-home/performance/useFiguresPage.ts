import { useEffect } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useClose } from '@/core/navigation/useCloseScreen';

const keyExtractor = (_row: unknown, index: number) => String(index);

/** What the pages of figures have in common: every visit fetches, and the back button leads out. */
export function useFiguresPage(fetchFigures: () => void, rows: readonly unknown[]) {
  const close = useClose();
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (isFocused) fetchFigures();
  }, [isFocused, fetchFigures]);

  return {
    goBack: close,
    isLastIndex: (index: number) => index === rows.length - 1,
    keyExtractor,
  };
}
