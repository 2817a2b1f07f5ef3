import { StyleSheet } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { useClose } from '@/core/navigation/useCloseScreen';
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
      subTitleCustomeStyle={isCentred && styles.centred}
      title={title}
      titleStyle={isCentred && [styles.centred, styles.fullWidth]}
    />
  );
}

const styles = StyleSheet.create({
  // Leaves as much room on the right as the back arrow takes on the left.
  centred: { marginRight: 48, textAlign: 'center' },
  fullWidth: { flex: 1 },
});
