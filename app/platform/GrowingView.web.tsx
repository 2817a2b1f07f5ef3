import { type StyleProp, View, type ViewStyle } from 'react-native';

export interface GrowingViewProps {
  share: number;
  durationInMs: number;
  style?: StyleProp<ViewStyle>;
}

/** Styles that only the browser knows. */
type BrowserStyle = ViewStyle & Record<string, unknown>;

/** `Animated` would run a script for every frame here, so the browser moves the bar by a CSS transition. */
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
