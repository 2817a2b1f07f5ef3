import { Path, Rect } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { type IconProps, LineIcon } from '@/components/theme/icons';
import { illustration, stroke } from '@/components/theme/illustrations';

export const EditIcon = (props: IconProps) => (
  <LineIcon {...props} path="M4 20l1-4.5L16 4.5l3.5 3.5-11 11z" />
);

/** Stands in for a bag without a picture. */
export const BagPlaceholder = illustration(
  75,
  50,
  <>
    <Path d="M31 17V14A6.5 6.5 0 0 1 44 14V17" {...stroke(Colors.SILVER, 2.5)} />
    <Path d="M24 17H51L54 46H21Z" fill={Colors.GRAY_90} />
  </>,
);

/** A bill that came out torn and crossed out. */
export const FailedBill = illustration(
  120,
  120,
  <>
    <Path
      d="M28 10H92V96L84 88L76 96L68 88L60 96L52 88L44 96L36 88L28 96Z"
      fill={Colors.GREY_F4}
      {...stroke(Colors.SILVER, 3)}
    />
    <Path d="M40 28H80M40 42H80M40 56H62" {...stroke(Colors.SILVER, 4)} />
    <Rect fill={Colors.RED} height={44} rx={22} width={44} x={68} y={68} />
    <Path d="M82 82L98 98M98 82L82 98" {...stroke(Colors.WHITE, 5)} />
  </>,
);
