import { NavigationRouteContext } from '@react-navigation/native';
import { memo, useContext } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { Image, type ImageProps } from '@/platform/Image';
import { TEST_IDS } from '../testIds';

const CONTENT_FIT = { stretch: 'fill', cover: 'cover', contain: 'contain', center: 'none' } as const;

export interface CachedImageProps {
  url?: string | null;
  style?: ImageProps['style'];
  priority?: 'low' | 'normal' | 'high';
  resizeMode?: keyof typeof CONTENT_FIT;
}

/** A picture by its address. One that fails to load leaves its frame empty and is reported. */
export const CachedImage = memo(function CachedImage({
  url,
  style,
  priority = 'normal',
  resizeMode = 'stretch',
}: CachedImageProps) {
  const route = useContext(NavigationRouteContext);
  const reportFailure = () =>
    recordNREvent({
      eventName: NR_EVENT_NAMES.IMAGE_LOADING_ERROR,
      imageUrl: url ?? '',
      routeName: route?.name ?? '-',
      ...(route?.params && { routeWithParams: reportText(route.params) }),
    });
  return (
    <Image
      contentFit={CONTENT_FIT[resizeMode]}
      onError={reportFailure}
      priority={priority}
      recyclingKey={url}
      source={url}
      style={style}
      testID={TEST_IDS.CACHED_IMAGE}
    />
  );
});
