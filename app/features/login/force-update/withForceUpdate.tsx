import type { ComponentType } from 'react';
import { ForceUpdatePopup } from './ForceUpdatePopup';
import { useForceUpdateHOCController } from './useForceUpdateHOCController';

/** The screen with the update prompt above it. */
export function withForceUpdate<Props extends object>(Screen: ComponentType<Props>) {
  return function ScreenWithForceUpdate(props: Props) {
    const { showPopup, closePopup, ...popup } = useForceUpdateHOCController();
    return (
      <>
        <Screen {...props} />
        <ForceUpdatePopup {...popup} isVisible={showPopup} onClose={closePopup} />
      </>
    );
  };
}
