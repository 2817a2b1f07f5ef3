import { type ComponentProps, useEffect } from 'react';
import {
  Animated,
  type StyleProp,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { backdropColor, useProgress } from '@/components/reusable/animations';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { useIsInFront } from '@/core/navigation/screenFocus';
import { styles } from './AutoCloseImpression.styles';
import { ImpressionContent, type ImpressionContentProps, ViewType } from './ImpressionContent';
import { useBackKeyBlocked } from './useBackKeyBlocked';

export { ViewType };

const FADE_IN_MS = 100;
const SHOWN_IN_MS = 3000;

interface ImpressionButton {
  showButton?: boolean;
  text?: string;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  disable?: boolean;
  loading?: boolean;
}

export interface AutoCloseImpressionProps extends ImpressionContentProps {
  /** Called after three seconds. The caller then removes the notice, or leaves the screen. */
  onClose?: () => void;
  /** The backdrop fades in until it hides the screen completely. */
  noOpacityBG?: boolean;
  /** With `noOpacityBG`: the six colours that the backdrop passes while it fades in. */
  bgColorRange?: readonly string[];
  onClickOnImpression?: () => void;
  button?: ImpressionButton;
}

/**
 * A notice that covers its screen for three seconds or, without `onClose`, until one of its buttons leads on.
 * Meanwhile the back key does nothing.
 */
export function AutoCloseImpression({
  onClose,
  noOpacityBG = false,
  bgColorRange = Colors.BACKDROP_SHADOW_ARRAY_NO_OPACITY,
  onClickOnImpression,
  button,
  ...content
}: AutoCloseImpressionProps) {
  useBackKeyBlocked();
  const fade = useProgress(true, { upInMs: FADE_IN_MS });
  const isInFront = useIsInFront();
  const isPage = content.viewType === ViewType.ITEM_PLACED_CONFIRMATION;
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(() => onClose?.(), SHOWN_IN_MS);
    return () => clearTimeout(timer);
  }, [onClose, isInFront]);

  return (
    <View accessibilityLiveRegion="polite" style={styles.notice}>
      {isPage ? (
        <View style={styles.page}>
          <ImpressionContent {...content} />
        </View>
      ) : (
        <TouchableWithoutFeedback onPress={onClickOnImpression}>
          <AnimatedBackdrop
            colors={noOpacityBG ? bgColorRange : Colors.BACKDROP_SHADOW_ARRAY_HIGH}
            progress={fade}
          >
            <ImpressionContent {...content} />
          </AnimatedBackdrop>
        </TouchableWithoutFeedback>
      )}
      {button?.showButton && (
        <View style={[styles.buttonBar, isPage && styles.pageButtonBar]}>
          <Button
            defaultColor={button.bgColor || Colors.Orange}
            disabled={button.disable}
            isLoading={button.loading}
            onPress={button.onPress}
            style={[styles.button, button.style]}
            textStyle={button.textStyle}
            title={button.text}
          />
        </View>
      )}
    </View>
  );
}

interface BackdropProps extends ComponentProps<typeof Animated.View> {
  colors: readonly string[];
  progress: Animated.Value;
}

/** The touchable around it passes its press handlers as props, which must reach the view. */
function AnimatedBackdrop({ colors, progress, ...view }: BackdropProps) {
  const backgroundColor = backdropColor(progress, colors);
  return <Animated.View {...view} style={[styles.backdrop, { backgroundColor }]} />;
}
