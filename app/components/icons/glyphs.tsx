import Svg, { Path } from 'react-native-svg';

export interface GlyphProps {
  /** Width and height; either can be given alone. */
  size?: number;
  width?: number;
  height?: number;
  color?: string;
  strokeWidth?: number;
}

/** A line drawing on a 24 by 24 grid. */
const lineGlyph =
  (path: string) =>
  ({ size = 24, width = size, height = size, color = '#282C3F', strokeWidth = 2 }: GlyphProps) => (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Path d={path} stroke={color} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );

export const CloseGlyph = lineGlyph('M4 4L20 20M20 4L4 20');
export const TickGlyph = lineGlyph('M4 12.5L9.5 18L20 6.5');
export const MinusGlyph = lineGlyph('M5 12H19');
export const PlusGlyph = lineGlyph('M5 12H19M12 5V19');
export const ArrowLeftGlyph = lineGlyph('M21 12H3.5M10.5 4.5L3 12L10.5 19.5');
export const ChevronLeftGlyph = lineGlyph('M15 5L8 12L15 19');
export const ChevronDownGlyph = lineGlyph('M5 9L12 16L19 9');
export const BackspaceGlyph = lineGlyph(
  'M9 5H20A1.5 1.5 0 0 1 21.5 6.5V17.5A1.5 1.5 0 0 1 20 19H9L2.5 12ZM12.5 9.5L17.5 14.5M17.5 9.5L12.5 14.5',
);
export const EnterGlyph = lineGlyph('M20.5 5V11.5A2.5 2.5 0 0 1 18 14H4M9 9L4 14L9 19');
export const PinchGlyph = lineGlyph('M14 10L20.5 3.5M15 3.5H20.5V9M10 14L3.5 20.5M9 20.5H3.5V15');
