import { type DimensionValue, type FlexStyle, useWindowDimensions, type ViewStyle } from 'react-native';

/** Whether the display is as low as one of 4 inches. Decoration then gives its room to the work. */
export const useIsLowWindow = () => useWindowDimensions().height < 560;

export const margin = (
  top: DimensionValue,
  right = top,
  bottom = top,
  left = right,
): Pick<ViewStyle, 'marginTop' | 'marginRight' | 'marginBottom' | 'marginLeft'> => ({
  marginTop: top,
  marginRight: right,
  marginBottom: bottom,
  marginLeft: left,
});

export const padding = (
  top: DimensionValue,
  right = top,
  bottom = top,
  left = right,
): Pick<ViewStyle, 'paddingTop' | 'paddingRight' | 'paddingBottom' | 'paddingLeft'> => ({
  paddingTop: top,
  paddingRight: right,
  paddingBottom: bottom,
  paddingLeft: left,
});

export const position = (
  top: DimensionValue,
  right = top,
  bottom = top,
  left = right,
  kind?: FlexStyle['position'],
): Pick<ViewStyle, 'top' | 'right' | 'bottom' | 'left' | 'position'> => ({
  top,
  right,
  bottom,
  left,
  position: kind,
});

export const flex = (
  justifyContent?: FlexStyle['justifyContent'],
  alignItems?: FlexStyle['alignItems'],
): Pick<ViewStyle, 'justifyContent' | 'alignItems'> => ({ justifyContent, alignItems });

export const flexRow = (reverse?: boolean): Pick<ViewStyle, 'display' | 'flexDirection'> => ({
  display: 'flex',
  flexDirection: reverse ? 'row-reverse' : 'row',
});

export const flexCenter = (): Pick<ViewStyle, 'display' | 'justifyContent' | 'alignItems'> => ({
  display: 'flex',
  justifyContent: 'center',
  alignItems: 'center',
});

export const opacity = (value: number): Pick<ViewStyle, 'opacity'> => ({ opacity: value });

/**
 * For the outer view of a component whose parts have a `zIndex`. Without it Android would compare the parts
 * with the page's other views as well, and draw them over its sheets.
 */
export const ownOrder = { zIndex: 0 } as const;

/** A shadow without an `elevation`, which would make Android draw the view over all that have none. */
export const elevate = (height: number): ViewStyle => ({
  boxShadow: `0 ${height / 2}px ${height * 2}px rgba(2, 6, 12, 0.2)`,
});
