import { useState } from 'react';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { Loader } from '@/components/reusable/Loader';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { useTimeout } from '@/core/utils/timerHooks';

/** As long as a few tries take. */
const PATIENCE_MS = 10_000;

interface Props {
  /** There while failed requests are repeated, as `useFetchOnFocus` gives it. */
  tryAgain?: () => void;
  titleColor?: string;
}

/** Stands in the place of what a page can't show before its first answer. An outage is told after a while. */
export function AwaitedData({ tryAgain, titleColor }: Props) {
  const [isTold, setTold] = useState(false);
  useTimeout(() => setTold(true), tryAgain !== undefined && !isTold && PATIENCE_MS);
  if (!tryAgain || !isTold) return <Loader disableContainer testId="waitingForData" />;
  return (
    <FailedToLoadListView
      buttonTitle={BUTTON_TEXTS.TRY_AGAIN}
      onPress={() => {
        setTold(false);
        tryAgain();
      }}
      title={ERROR_TEXTS.NOT_LOADED_YET}
      titleColor={titleColor}
    />
  );
}
