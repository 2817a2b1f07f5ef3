import { type ReactNode, useMemo, useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import { CachedImage } from '@/components/reusable/CachedImage/CachedImage';
import { FullPageModal } from '@/components/reusable/FullPageModal/FullPageModal';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2/HeaderBarCustom2';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { useRunOnce } from '@/core/utils/timerHooks';
import { styles } from './PinchableImage.styles';
import { PinchIcon } from './PinchIcon';

export const PINCH_TO_ZOOM_TEXT = { CTA: 'Pinch to zoom', TITLE: 'Pinch to zoom in/out' };

export const PINCH_GESTURE_ID = 'pinch-to-zoom-gesture';

const LARGEST_ZOOM = 3;
const BOX = { width: 300, height: 200 };

export interface PinchableImageProps {
  /** The picture's path on the image CDN. */
  imageUrl?: string;
  title?: string;
  HeaderSubTitle?: ReactNode;
  visible?: boolean;
  onClose?: () => void;
  instrumentData?: { screenName?: string; context?: string };
}

export function PinchableImage({
  imageUrl = '',
  title = PINCH_TO_ZOOM_TEXT.TITLE,
  HeaderSubTitle,
  visible = false,
  onClose,
  instrumentData,
}: PinchableImageProps) {
  const sendEvent = (objectName: string, eventType: string) =>
    logGTMEvent({
      screenName: instrumentData?.screenName || ScreenNamesForInstrumentation.RTV_JOB_DEAILS_SCREEEN,
      objectName,
      objectValue: { imageUrl, title },
      context: instrumentData?.context || imageUrl,
      eventType,
    });
  useRunOnce(() => {
    sendEvent(ObjectNames.IMAGE_ZOOM, EventNames.IMPRESSION);
  });

  const { zoom, isHintShown, pinch } = usePinch(() => sendEvent(ObjectNames.IMAGE_ZOOM, EventNames.CLICK));
  const close = () => {
    sendEvent(ObjectNames.IMAGE_ZOOM_CLOSE, EventNames.CLICK);
    onClose?.();
  };

  return (
    <FullPageModal onClose={close} visible={visible}>
      <GestureHandlerRootView style={styles.root}>
        <View style={styles.header}>
          <HeaderBarCustom2
            action1Type={ActionType.CLOSE}
            onAction1={close}
            subTitle={HeaderSubTitle}
            title={title}
          />
        </View>
        <GestureDetector gesture={pinch}>
          <View style={styles.pinchArea}>
            <View
              style={{ height: BOX.height * zoom, transform: [{ scale: zoom }], width: BOX.width * zoom }}
              testID="pinchable-picture"
            >
              <CachedImage
                resizeMode="contain"
                style={styles.picture}
                url={getCdnImageURL(imageUrl || ResourceURL.PLACE_HOLDER_IMAGE)}
              />
            </View>
            {isHintShown && (
              <View style={styles.hint}>
                <PinchIcon />
                <Text style={styles.hintText}>{PINCH_TO_ZOOM_TEXT.CTA}</Text>
              </View>
            )}
          </View>
        </GestureDetector>
      </GestureHandlerRootView>
    </FullPageModal>
  );
}

/** Zoom of the picture; each pinch goes on from where the last one ended. */
function usePinch(onFirstPinch: () => void) {
  const [zoom, setZoom] = useState(1);
  const [isHintShown, setHintShown] = useState(true);
  const latest = useRef({ zoom: 1, baseZoom: 1, isHintShown: true, onFirstPinch }).current;
  latest.onFirstPinch = onFirstPinch;

  const pinch = useMemo(
    () =>
      Gesture.Pinch()
        .withTestId(PINCH_GESTURE_ID)
        .runOnJS(true)
        .onStart(() => {
          if (!latest.isHintShown) return;
          latest.isHintShown = false;
          setHintShown(false);
          latest.onFirstPinch();
        })
        .onUpdate(({ scale }) => {
          latest.zoom = Math.min(Math.max(scale * latest.baseZoom, 1), LARGEST_ZOOM);
          setZoom(latest.zoom);
        })
        .onEnd(() => {
          latest.baseZoom = latest.zoom;
        }),
    [latest],
  );
  return { zoom, isHintShown, pinch };
}
