import type { ComponentType } from 'react';
import { ForceUpdatePopup } from './ForceUpdatePopup';
import { useForceUpdateHOCController } from './useForceUpdateHOCController';

/** The screen with the update prompt above it. */
export function withForceUpdate<Props extends object>(Screen: ComponentType<Props>) {
  return function ScreenWithForceUpdate(props: Props) {
    const update = useForceUpdateHOCController();
    return (
      <>
        <Screen {...props} />
        <ForceUpdatePopup
          isMandatory={update.isMandatory}
          isVisible={update.showPopup}
          onClose={update.closePopup}
          onSubmit={update.onSubmit}
          popupCTA={update.popupCTA}
          popupSkipCTA={update.popupSkipCTA}
          popupSubText={update.popupSubText}
          popupTitle={update.popupTitle}
        />
      </>
    );
  };
}
