import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal/OKAlertModal';

interface LogoutConfirmAlertProps {
  isVisible: boolean;
  texts: { ALERT_TITLE: string; ALERT_DESC: string; LOGIN: string };
  isLoggingOut: boolean;
  onLogin: () => void;
  onDismiss: () => void;
}

/** Asks before the manager is logged out to log in again in another role. */
export const LogoutConfirmAlert = ({
  isVisible,
  texts,
  isLoggingOut,
  onLogin,
  onDismiss,
}: LogoutConfirmAlertProps) => (
  <OKAlertModal
    ctaTxt={texts.LOGIN}
    description={texts.ALERT_DESC}
    isCloseBtnVisible
    isCTALoading={isLoggingOut}
    isVisible={isVisible}
    onCTAClick={onLogin}
    onDismiss={onDismiss}
    titlePart1={texts.ALERT_TITLE}
    type={ErrorType.WARNING}
  />
);
