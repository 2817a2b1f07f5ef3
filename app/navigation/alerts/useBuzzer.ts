import { useEffect } from 'react';
import { useIsFocusedWrapper, useNavigationWrapper } from '@/core/navigation/navigationService';
import { useRunOnce } from '@/core/utils/timerHooks';
import { EStressHandlerSeverity, type PodStressData } from './stressTypes';

interface Buzzer {
  severity: PodStressData['severity'];
  /** The top bar has taken the buzzer's place. */
  isTopBarInView: boolean;
  /** Takes back the request to open this buzzer. */
  removeRedirect: () => void;
  closeBuzzer: () => void;
  onOpen: () => void;
}

/** How both buzzers come and go. Tells whether this one is in front: the other may have opened over it. */
export function useBuzzer({ severity, isTopBarInView, removeRedirect, closeBuzzer, onOpen }: Buzzer) {
  const navigation = useNavigationWrapper();
  const isFocused = useIsFocusedWrapper();

  useRunOnce(() => {
    removeRedirect();
    onOpen();
    // An alert that comes meanwhile asks to open the buzzer again, though the manager has seen it there.
    return navigation.addListener('beforeRemove', removeRedirect);
  });

  const isOver = severity === EStressHandlerSeverity.LOW || severity === EStressHandlerSeverity.MEDIUM;
  const isToClose = (isOver || isTopBarInView) && isFocused;
  // biome-ignore lint/correctness/useExhaustiveDependencies: closes once
  useEffect(() => {
    if (isToClose) closeBuzzer();
  }, [isToClose]);

  return isFocused;
}
