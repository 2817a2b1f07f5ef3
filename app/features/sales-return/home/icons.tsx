import { circle, type IconProps, LineIcon } from '@/components/theme/icons';

export const ScooterIcon = (props: IconProps) => (
  <LineIcon
    {...props}
    path={`M14 5h3l2.5 11M3 13h5.5l2 3h4l2.5-5${circle(6, 18, 2.5)}${circle(19, 18, 2.5)}`}
  />
);
export const KeyIcon = (props: IconProps) => (
  <LineIcon {...props} path={`M11 13L20 4M16 8l3 3${circle(8, 16, 4)}`} />
);
