import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal/OKAlertModal';
import { useRequest } from '@/core/requests/useRequest';

interface LogoutConfirmAlertProps {
  isVisible: boolean;
  texts: { ALERT_TITLE: string; ALERT_DESC: string; LOGIN: string };
  onLogin: () => Promise<void>;
  onDismiss: () => void;
}

/** Asks before the manager is logged out to log in again in another role. */
export function LogoutConfirmAlert({ isVisible, texts, onLogin, onDismiss }: LogoutConfirmAlertProps) {
  const { run, isLoading } = useRequest(onLogin);
  return (
    <OKAlertModal
      ctaTxt={texts.LOGIN}
      description={texts.ALERT_DESC}
      isCloseBtnVisible
      isCTALoading={isLoading}
      isVisible={isVisible}
      onCTAClick={run}
      onDismiss={onDismiss}
      titlePart1={texts.ALERT_TITLE}
      type={ErrorType.WARNING}
    />
  );
}
