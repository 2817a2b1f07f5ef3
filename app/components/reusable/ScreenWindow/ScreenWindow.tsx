import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { ToastWindow } from '@/components/theme/toastPlace';
import { useIsInFront } from '@/core/navigation/screenFocus';
import { ModalWindow, type ModalWindowProps } from '@/platform/ModalWindow';

/**
 * What every popup, alert and modal page is drawn in. A window lies over the whole app, so it stays hidden while
 * its screen is covered or being left. It covers the app's toast too, and so draws that itself.
 */
export function ScreenWindow({ visible, children, ...props }: ModalWindowProps) {
  const isInFront = useIsInFront();
  return (
    <ModalWindow {...props} visible={visible && isInFront}>
      <ToastWindow>
        {children}
        <BottomSnackBarHost />
      </ToastWindow>
    </ModalWindow>
  );
}
