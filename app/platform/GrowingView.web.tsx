import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface GrowingViewProps {
  share: number;
  durationInMs: number;
  style?: StyleProp<ViewStyle>;
}

/** Styles that only the browser knows. */
type BrowserStyle = ViewStyle & Record<string, unknown>;

/** Animated views are drawn by the app frame by frame in the browser; this one the browser moves by itself. */
export function GrowingView({ share, durationInMs, style }: GrowingViewProps) {
  const move: BrowserStyle = {
    transform: [{ scaleX: share }],
    transformOrigin: 'left',
    transitionDuration: `${durationInMs}ms`,
    transitionProperty: 'transform',
    transitionTimingFunction: 'linear',
  };
  return <View style={[style, move]} />;
}
