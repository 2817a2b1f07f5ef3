import { useCallback, useEffect } from 'react';
import { useIsFocusedWrapper, useNavigationWrapper } from '@/core/navigation/navigationService';

const keyExtractor = (_row: unknown, index: number) => String(index);

/** What the pages of figures have in common: every visit fetches, and the back button leads out. */
export function useFiguresPage(fetchFigures: () => void, rows: readonly unknown[]) {
  const navigation = useNavigationWrapper();
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (isFocused) fetchFigures();
  }, [isFocused, fetchFigures]);

  return {
    goBack: useCallback(() => navigation.pop(1), [navigation]),
    isLastIndex: (index: number) => index === rows.length - 1,
    keyExtractor,
  };
}
