import type { ReactNode } from 'react';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/colors';
import { circle } from '@/components/theme/icons';

const LINE = { stroke: '#02060C', strokeOpacity: 0.45, strokeWidth: 1.6 };

interface DrawingProps {
  path: string;
  width?: number;
  height?: number;
  children?: ReactNode;
}

const Drawing = ({ path, width = 24, height = 24, children }: DrawingProps) => (
  <Svg
    fill="none"
    height={height}
    strokeLinecap="round"
    strokeLinejoin="round"
    viewBox={`0 0 ${width} ${height}`}
    width={width}
  >
    <Path d={path} {...LINE} />
    {children}
  </Svg>
);

/** The entries' icons. Each is one element, so that a row whose texts stay the same is not drawn again. */
export const MENU_ICONS = {
  wallet: (
    <Drawing path="M18 8V6.5a2 2 0 0 0-2-2H5.5a2 2 0 0 0 0 4H18.5a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-11M16.7 14v.01" />
  ),
  target: (
    <Drawing path="M14.5 5.3A8.5 8.5 0 1 0 18.7 9.5M12.6 9.3a4.3 4.3 0 1 0 2.1 2.1M11 13l7-7M18 6V3.2L20.3 1l.7 2 2 .7L20.8 6z" />
  ),
  book: (
    <Drawing
      height={22}
      path="M3 1h10.5A2.5 2.5 0 0 1 16 3.5v15a2.5 2.5 0 0 1-2.5 2.5H3a2 2 0 0 1-2-2V3a2 2 0 0 1 2-2zM4.7 1v20M8 5.5h4.7v3.7H8z"
      width={17}
    />
  ),
  abacus: (
    <Drawing
      height={23}
      path={`M3 1.5v20M19 1.5v20M3 5.5h3M10 5.5h9M3 11.5h9M16 11.5h3M3 17.5h2M9 17.5h10${circle(8, 5.5, 2)}${circle(14, 11.5, 2)}${circle(7, 17.5, 2)}`}
      width={22}
    />
  ),
  handover: (
    <Drawing path="M8 2.5h9v8.5H8zM12.5 2.5v3M2 14.2h3.3c1 0 1.9.3 2.7.9l1.3 1h3.5a1.5 1.5 0 0 1 0 3H9.3M14 17.6l5-2.8a1.7 1.7 0 0 1 1.8 2.9l-5.9 3.7a4 4 0 0 1-3.3.4L6.6 20.3H2" />
  ),
  cart: (
    <Drawing
      height={22}
      path={`M1.5 2h2.7l3 12.3h11.2l2.6-9H5M9.3 8.3h7.6M10 11.2h6.2${circle(8.8, 18.5, 1.5)}${circle(16.6, 18.5, 1.5)}`}
      width={23}
    />
  ),
  pictureIssue: (
    <Drawing
      height={22}
      path={`M10.5 3h-6A2.5 2.5 0 0 0 2 5.5v12A2.5 2.5 0 0 0 4.5 20h7M19.5 11.5v2M2.3 16.2l4.5-4.4 4.6 4.6M17.5 21v-5.5M15 17.7l2.5-2.5 2.5 2.5${circle(6.8, 7.8, 1.2)}`}
      width={22}
    >
      <Path d="M16.6 1.3L21.3 9h-9.4z" fill="#8D8F92" stroke="#8D8F92" />
      <Path d="M16.6 3.9v2.2M16.6 7.8v.01" stroke={Colors.WHITE} strokeWidth={1.1} />
    </Drawing>
  ),
  announcement: <Drawing path="M4 9.5v5h3.5l8.5 5v-15l-8.5 5zM8 14.6l1.2 5M19 9.2a4 4 0 0 1 0 5.6" />,
  goodsIn: <Drawing path="M12 3v10M8.3 9.5L12 13.2l3.7-3.7M7 7H4v13h16V7h-3M4 16.5h16" />,
  truck: (
    <Drawing
      path={`M4.9 17H2V5.5h11.5V17H9.1M13.5 9h4.2l3.8 4v4h-2.4M13.5 17h1.4${circle(7, 17.5, 2)}${circle(17, 17.5, 2)}`}
    />
  ),
  review: <Drawing path="M8 4.5H5V21h14V4.5h-3M8.5 2.8h7v3.6h-7zM8.5 13.5l2.5 2.5 4.6-4.8" />,
  sendBack: <Drawing path="M8 4L3.5 8.5 8 13M3.5 8.5h11a5.7 5.7 0 0 1 0 11.4H8" />,
  bag: <Drawing path="M5 8h14l1.2 13H3.8zM8.5 11V6.5a3.5 3.5 0 0 1 7 0V11" />,
  place: (
    <Drawing
      path={`M12 21.8s7.2-6.5 7.2-12A7.2 7.2 0 0 0 4.8 9.8c0 5.5 7.2 12 7.2 12z${circle(12, 9.8, 2.6)}`}
    />
  ),
  history: <Drawing path="M4.6 7.2A8.6 8.6 0 1 1 3.4 12M4.2 3v4.5h4.5M12 7.5v5l3.3 1.9" />,
  catalogue: <Drawing path="M4 4h6.5v6.5H4zM13.5 4H20v6.5h-6.5zM4 13.5h6.5V20H4zM13.5 13.5H20V20h-6.5z" />,
};

/** For an entry that leads out of the app's own screens. */
export const EXIT_ICON = (
  <Drawing height={12} path="M7.5 1.5h3v3M10.3 1.7L5.5 6.5M8.5 7.5v3h-7v-7h3" width={12} />
);
