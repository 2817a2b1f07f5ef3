import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { useClose } from '@/core/navigation/useCloseScreen';
import { centredHeader } from '@/task-service/components/centredHeader';
import { useRackManagementViewModel } from '../useRackManagementViewModel';

interface RackHeaderProps {
  title: string;
  onBack?: () => void;
  hideShadow?: boolean;
  isCentred?: boolean;
}

/** What is done, and in which store. */
export function RackHeader({ title, onBack, hideShadow, isCentred }: RackHeaderProps) {
  const close = useClose();
  const { storeSubTitle } = useRackManagementViewModel();
  return (
    <HeaderBarCustom2
      action1Type={ActionType.BACK}
      hideShadow={hideShadow}
      onAction1={onBack ?? close}
      subTitle={storeSubTitle}
      title={title}
      {...(isCentred && centredHeader)}
    />
  );
}
