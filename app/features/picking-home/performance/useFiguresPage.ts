import { useClose } from '@/core/navigation/useCloseScreen';
import type { RequestOutcome } from '@/core/requests/deliverAnswer';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';

const keyExtractor = (_row: unknown, index: number) => String(index);

/** What the pages of figures have in common: every visit fetches, and the back button leads out. */
export function useFiguresPage(
  fetchFigures: (isPoll: boolean) => Promise<RequestOutcome>,
  rows: readonly { date: string }[],
) {
  const close = useClose();
  const { isFirst, tryAgain } = useFetchOnFocus((_live, reason) => fetchFigures(reason === 'poll'));

  return {
    goBack: close,
    /** Nothing is known, not even from an earlier visit: the row that the state begins with is of no month. */
    isAwaited: isFirst && !rows[0]?.date,
    tryAgain,
    isLastIndex: (index: number) => index === rows.length - 1,
    keyExtractor,
  };
}
