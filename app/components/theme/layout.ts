import {
  type DimensionValue,
  type FlexStyle,
  Platform,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';

/** Whether the display is one of four inches: there decoration gives its room to what is worked with. */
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

/** A raised surface. The browser knows no elevation; it gets a shadow as faint as Android draws it. */
export const elevate = (elevation: number, color = '#000'): ViewStyle =>
  Platform.OS === 'web'
    ? { boxShadow: `0 ${elevation / 2}px ${elevation * 2}px rgba(2, 6, 12, 0.2)` }
    : { elevation, shadowColor: color };

/** A layer over its whole page, also over the raised cards and the header, which Android draws last. */
export const overPage: ViewStyle = { ...StyleSheet.absoluteFill, elevation: 16 };
