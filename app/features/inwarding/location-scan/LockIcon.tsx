import { Colors } from '@/components/theme/colors';
import { LineIcon } from '@/components/theme/icons';

export const LockIcon = () => (
  <LineIcon color={Colors.YELLOW} height={16} path="M6 11h12v9H6zM8.5 11V8a3.5 3.5 0 0 1 7 0v3" width={16} />
);
