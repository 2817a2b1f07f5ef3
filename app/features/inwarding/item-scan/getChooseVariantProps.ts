import type { VariantOption } from '@/components/reusable/ChooseVariant/ChooseVariant';
import {
  getSkuIDFormatted,
  getSkuImage,
  getSkuInwardableQty,
  getSkuName,
  getSkuVariant,
} from '../inwardingRules';
import type { InwardingTask } from '../types';

export interface TaskOption extends VariantOption, Pick<InwardingTask, 'task_id' | 'version'> {}

export const getChooseVariantProps = (candidates: readonly InwardingTask[]): TaskOption[] =>
  candidates.map((task) => ({
    imageUrl: getSkuImage(task),
    title: getSkuName(task),
    shortDescription: getSkuIDFormatted(task.task_payload),
    qty: getSkuInwardableQty(task),
    variant: getSkuVariant(task),
    task_id: task.task_id,
    version: task.version,
  }));
