import type { ItemDetailsCardProps } from '@/components/reusable/ItemDetailsCard';
import { getFormattedSkuId, isFreebieItem } from '@/core/utils/skuUtils';
import { getQcAggregate, getTaskItems } from '../tasks/taskRecords';
import type { LoaderTask, LoaderTaskItem } from '../tasks/taskTypes';

/** Where `sku_id` is the key of a list's entry, `copyFromSkuId` names the SKU. */
export type CardItem = LoaderTaskItem & { copyFromSkuId?: string };

/** What every card says of an item. */
export const describeItem = (item: CardItem): ItemDetailsCardProps => ({
  id: item.sku_id,
  title: item.name,
  imgUrl: item.images,
  description: getFormattedSkuId(item.copyFromSkuId || item.sku_id),
  weight: item.variant,
  freebieTag: isFreebieItem(item),
});

const LOW_CARD = { height: 80 };

/** The card of a QC task: its item, with the units that the invoice bills. */
export function describeTask(task: LoaderTask): ItemDetailsCardProps {
  const [item] = getTaskItems(task);
  return {
    ...(item && describeItem(item)),
    itemCount: getQcAggregate(task).total_quantity,
    showQuantity: true,
    hideMRP: true,
    wrapper: LOW_CARD,
  };
}
