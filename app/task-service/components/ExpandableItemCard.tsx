import { useState } from 'react';
import { View } from 'react-native';
import type { SkuMetadata } from '../racks/rackLocationTypes';
import type { LoaderTaskItem } from '../tasks/taskTypes';
import { styles } from './ExpandableItemCard.styles';
import { ItemDetailsCardCollapsed } from './ItemDetailsCardCollapsed';
import { ItemDetailsCardExpanded } from './ItemDetailsCardExpanded';

export interface ExpandableItemCardProps {
  testId?: string;
  item?: LoaderTaskItem | null;
  skuMetadata?: SkuMetadata | null;
  /** Called just before the panel opens or closes. */
  onStateChanged?: (state: 'expand' | 'collapse') => void;
}

/** An item whose identifiers and supply attributes unfold below it. */
export function ExpandableItemCard({ testId, item, skuMetadata, onStateChanged }: ExpandableItemCardProps) {
  const [isExpanded, setExpanded] = useState(false);
  if (!item) return null;
  return (
    <View style={styles.column} testID={testId}>
      <ItemDetailsCardCollapsed
        applyBorder
        description={item.description ?? ''}
        id={item.sku_id}
        imgUrl={item.images}
        itemDetailsExpanded={isExpanded}
        onItemDetailBtnPress={() => {
          onStateChanged?.('expand');
          setExpanded(true);
        }}
        style={styles.joined}
        title={item.name}
        weight={item.variant}
        wrapper={styles.compactTexts}
      />
      {isExpanded && (
        <ItemDetailsCardExpanded
          barcodes={skuMetadata?.barcodes ?? []}
          cxCutOff={skuMetadata?.cxCutoff}
          inwardCutOff={skuMetadata?.inwardingCutoff}
          isTemperatureSensitive={Boolean(skuMetadata?.temperatureSensitive)}
          itemCode={skuMetadata?.itemCode}
          itemType={skuMetadata?.itemType}
          onClose={() => {
            onStateChanged?.('collapse');
            setExpanded(false);
          }}
          shelfLife={skuMetadata?.shelfLife}
          skuId={skuMetadata?.skuId}
          spinId={skuMetadata?.spinId}
          spType={skuMetadata?.spType}
          style={styles.panel}
        />
      )}
    </View>
  );
}
