import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Image, type ImageProps } from '@/platform/Image';
import { TEST_IDS } from '../testIds';
import { styles } from './StaticCarousel.styles';

export interface StaticCarouselProps {
  hide?: boolean;
  svgImage?: ReactNode;
  imageProps?: ImageProps['source'];
  imageStyle?: ImageProps['style'];
  mainHeading?: string;
  mainHeadingStyle?: StyleProp<TextStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  subTitle?: string;
  subTitleStyle?: StyleProp<TextStyle>;
  footerComponent?: ReactNode;
  extraStyle?: StyleProp<ViewStyle>;
}

/** A picture with a few words, mostly on what to scan or photograph. For dark screens. */
export function StaticCarousel({
  hide = false,
  svgImage,
  imageProps,
  imageStyle,
  mainHeading,
  mainHeadingStyle,
  title,
  titleStyle,
  subTitle,
  subTitleStyle,
  footerComponent,
  extraStyle,
}: StaticCarouselProps) {
  if (hide) return null;
  const ids = TEST_IDS.STATIC_CAROUSEL;
  return (
    <View style={[styles.panel, extraStyle]} testID={ids.MAIN}>
      {svgImage}
      {imageProps && (
        <Image
          contentFit="contain"
          source={imageProps}
          style={[styles.image, imageStyle]}
          testID={ids.STATIC_CAROUSEL_IMAGE}
        />
      )}
      {mainHeading ? <Text style={[styles.mainHeading, mainHeadingStyle]}>{mainHeading}</Text> : null}
      {title ? (
        <Text style={[styles.title, titleStyle]} testID={ids.TITLE}>
          {title}
        </Text>
      ) : null}
      {subTitle ? (
        <Text style={[styles.subTitle, subTitleStyle]} testID={ids.SUB_TITLE}>
          {subTitle}
        </Text>
      ) : null}
      {footerComponent}
    </View>
  );
}
