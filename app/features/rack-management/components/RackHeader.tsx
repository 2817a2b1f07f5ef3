import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { popNavigation } from '@/core/navigation/navigationService';
import { useRackManagementViewModel } from '../useRackManagementViewModel';

interface RackHeaderProps {
  title: string;
  onBack?: () => void;
  hideShadow?: boolean;
}

const leave = () => popNavigation(1);

/** What is done, and in which store. */
export function RackHeader({ title, onBack = leave, hideShadow }: RackHeaderProps) {
  const { storeSubTitle } = useRackManagementViewModel();
  return (
    <HeaderBarCustom2
      action1Type={ActionType.BACK}
      hideShadow={hideShadow}
      onAction1={onBack}
      subTitle={storeSubTitle}
      title={title}
    />
  );
}
