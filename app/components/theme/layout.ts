import { type DimensionValue, type FlexStyle, Platform, type ViewStyle } from 'react-native';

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

/** A raised surface. The browser knows no elevation, so it gets a shadow of the same height. */
export const elevate = (elevation: number, color = 'rgba(0, 0, 0, 0.35)'): ViewStyle =>
  Platform.OS === 'web'
    ? { boxShadow: `0 ${elevation / 2}px ${elevation * 1.5}px ${color}` }
    : { elevation, shadowColor: color };
