import { type ComponentProps, useRef, useState } from 'react';
import { Dimensions, type FlatList, View } from 'react-native';
import type { PutAwayBin } from '../putAwayRules';

type CellProps = ComponentProps<typeof View> & { item: PutAwayBin };

/**
 * The props of a list that shows the next bin as soon as it is laid out as such: those that are done stand above it,
 * and fill the display sooner or later.
 */
export function useNextBinInSight(nextBin?: string) {
  const ref = useRef<FlatList<PutAwayBin>>(null);
  const next = useRef(nextBin);
  next.current = nextBin;
  const shown = useRef<string>(undefined);

  const [CellRendererComponent] = useState(() => ({ item, onLayout, ...props }: CellProps) => (
    <View
      {...props}
      // Makes a new view of what becomes the next bin: one that keeps its size and place isn't laid out again.
      key={String(item.locationId === next.current)}
      onLayout={(event) => {
        onLayout?.(event);
        if (item.locationId !== next.current || shown.current === next.current) return;
        shown.current = next.current;
        const aThird = Dimensions.get('window').height / 3;
        const offset = Math.max(0, event.nativeEvent.layout.y - aThird);
        ref.current?.scrollToOffset({ offset, animated: false });
      }}
    />
  ));
  return { ref, CellRendererComponent };
}
