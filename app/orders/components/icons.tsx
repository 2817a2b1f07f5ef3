import { COLOR_TOKENS } from '@/components/theme/colors';
import { type IconProps, LineIcon } from '@/components/theme/icons';

export const QUIET = COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS;
export const StoreIcon = (props: IconProps) => (
  <LineIcon
    color={QUIET}
    {...props}
    path="M5 11v9h14v-9M9.5 20v-5h5v5M4.5 4h15L21 9a2.7 2.7 0 0 1-4.5 1.3 3 3 0 0 1-4.5 0 3 3 0 0 1-4.5 0A2.7 2.7 0 0 1 3 9z"
  />
);
export const ItemsIcon = (props: IconProps) => (
  <LineIcon color={QUIET} {...props} path="M5 8h14l1 12.5H4zM8.5 10.5V7a3.5 3.5 0 0 1 7 0v3.5" />
);
