import { memo, type ReactNode, useRef } from 'react';
import { Animated, FlatList, StyleSheet, useWindowDimensions, View, type ViewToken } from 'react-native';
import { useIsLowWindow } from '@/components/theme/layout';
import { useInterval } from '@/core/utils/timerHooks';
import { CachedImage } from '../CachedImage';
import { Paginator } from '../Paginator';
import { TEST_IDS } from '../testIds';

export interface CarouselSlide {
  imageUrl: string;
  textElm?: () => ReactNode;
}

export interface CarouselProps {
  slideImages: readonly CarouselSlide[];
  sliderIntervalInMS?: number;
  autoSlide?: boolean;
  showPaginator?: boolean;
}

const VIEWABILITY = { itemVisiblePercentThreshold: 50 };

export const Carousel = memo(function Carousel({
  slideImages,
  sliderIntervalInMS = 3000,
  autoSlide = true,
  showPaginator = true,
}: CarouselProps) {
  const { width } = useWindowDimensions();
  const list = useRef<FlatList<CarouselSlide>>(null);
  const inView = useRef(0);
  const scrollX = useRef(new Animated.Value(0)).current;
  // Kept in a ref: in a browser a list that is shown refuses another function here.
  const onViewableItemsChanged = useRef(({ viewableItems }: { viewableItems: ViewToken[] }) => {
    inView.current = viewableItems[0]?.index ?? inView.current;
  }).current;
  const onScroll = useRef(
    Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], { useNativeDriver: false }),
  ).current;

  const moveOn = () => {
    if (slideImages.length === 0) return;
    const index = inView.current < slideImages.length - 1 ? inView.current + 1 : 0;
    list.current?.scrollToIndex({ index, animated: true });
  };
  useInterval(moveOn, autoSlide ? sliderIntervalInMS : null);

  return (
    <View testID={TEST_IDS.CAROUSEL}>
      <FlatList
        bounces={false}
        data={slideImages}
        getItemLayout={(_, index) => ({ index, length: width, offset: width * index })}
        horizontal
        keyExtractor={(_, place) => String(place)}
        onScroll={onScroll}
        onViewableItemsChanged={onViewableItemsChanged}
        pagingEnabled
        ref={list}
        renderItem={({ item }) => <CarouselItem slide={item} width={width} />}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        testID={TEST_IDS.CAROUSEL_LIST}
        viewabilityConfig={VIEWABILITY}
      />
      {showPaginator && <Paginator itemsLength={slideImages.length} scrollX={scrollX} />}
    </View>
  );
});

function CarouselItem({ slide, width }: { slide: CarouselSlide; width: number }) {
  // On a display of 4 inches the picture gives way to the texts.
  const height = width - (useIsLowWindow() ? 150 : 60);
  return (
    <View style={{ width }} testID={TEST_IDS.CAROUSEL_ITEM}>
      <CachedImage resizeMode="contain" style={[styles.picture, { height, width }]} url={slide.imageUrl} />
      <View style={styles.text} testID={TEST_IDS.CAROUSEL_ITEM_TEXT_ELM}>
        {slide.textElm?.()}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { marginBottom: 22 },
  text: { marginHorizontal: '5%' },
});
