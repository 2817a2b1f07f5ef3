import { useState } from 'react';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { Loader } from '@/components/reusable/Loader';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { useTimeout } from '@/core/utils/timerHooks';

/** How long the spinner stays while requests fail: time enough for a few tries. */
const PATIENCE_MS = 10_000;

interface Props {
  /** Set only while a failed request is being repeated. `useFetchOnFocus` returns it. */
  tryAgain?: () => void;
  titleColor?: string;
}

/** Shown until a page has its first data: a spinner, or a button to try again when requests keep failing. */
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
