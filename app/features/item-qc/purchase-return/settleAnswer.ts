import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { handleAccessRefusal, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import type { Live } from '@/core/requests/useRequest';

export interface Refusal {
  status: number;
  statusCode?: number | null;
  message?: string | null;
}

interface Outcomes {
  onAccepted: () => void;
  /** For the toast, unless an answer with HTTP status 200 has words of its own. */
  failureText: string;
  /** For the toast when no answer came. */
  noAnswerText?: string;
  /** Reports an answer that was no success. */
  onRefused: (refusal: Refusal) => void;
}

/** Acts on the raw answer to a change of a goods receipt. */
export function settleAnswer(live: Live, response: ApiResponse | undefined, outcomes: Outcomes) {
  const { onAccepted, failureText, noAnswerText = failureText, onRefused } = outcomes;
  if (!response) return live(BottomSnackBar)(noAnswerText);
  if (handleAccessRefusal(response)) return;
  if (isStatusSuccess(response)) return live(onAccepted)();
  const { status } = response;
  const { statusCode, message } = response.data ?? {};
  live(BottomSnackBar)((status === 200 && message) || failureText);
  onRefused({ status, statusCode, message });
}
