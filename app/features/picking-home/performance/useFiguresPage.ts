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
    /** No figures yet, not even of an earlier visit: the first row of the initial state has no date. */
    isAwaited: isFirst && !rows[0]?.date,
    tryAgain,
    isLastIndex: (index: number) => index === rows.length - 1,
    keyExtractor,
  };
}
