import { type ReactElement, useState } from 'react';
import { Constants } from '@/core/config/constants';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/stringUtils';
import { useTimeout } from '@/core/utils/timerHooks';
import { getWebviewTimeout } from '@/core/webview/pageTimeout';
import { BlankPage } from '@/platform/WebView';

interface Props {
  script: string;
  onCleaned: () => void;
  setErrorMsg: (message: string) => void;
  renderLoading: () => ReactElement;
}

/**
 * Deletes the previous worker's data from the web picker's storage. A blank page does that: in a page of the
 * web picker, Android might run the script only after the page's own.
 */
export function PageCleanup({ script, onCleaned, setErrorMsg, renderLoading }: Props) {
  const [timeoutMs] = useState(getWebviewTimeout);
  useTimeout(() => setErrorMsg(format(ERROR_TEXTS.WEB_VIEW_ERROR_TIMEOUT, timeoutMs)), timeoutMs);
  return (
    <>
      <BlankPage address={Constants.getPickerServiceBaseUrl()} onDone={onCleaned} script={script} />
      {renderLoading()}
    </>
  );
}
