import { type IconProps, LineIcon } from '@/components/theme/icons';

/** A bag that is crossed out. */
export const BagMissingIcon = (props: IconProps) => (
  <LineIcon {...props} path="M5 8h14l1 13H4zM8.5 8V7a3.5 3.5 0 0 1 7 0v1M9.5 12l5 5M14.5 12l-5 5" />
);

/** Two arrows that chase each other around a code: the scanner starts afresh. */
export const ScanAgainIcon = (props: IconProps) => (
  <LineIcon
    {...props}
    path="M20 11a8 8 0 0 0-14.5-3.5M5 3.5v4.5h4.5M4 13a8 8 0 0 0 14.5 3.5M19 20.5V16h-4.5M12 9v6M9 9.5v5M15 9.5v5"
  />
);
