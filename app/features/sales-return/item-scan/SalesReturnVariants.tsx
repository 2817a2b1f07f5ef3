import { useMemo } from 'react';
import { ChooseVariant } from '@/components/reusable/ChooseVariant';
import { transformSKUsToItemData } from '../salesReturnItemRules';
import type { SalesReturnItemData } from '../types';

interface SalesReturnVariantsProps {
  skus: SalesReturnItemData[];
  onResetVariant: () => void;
  onChooseVariant: (index: number) => void;
}

/** Lets the worker say which of several items has the scanned barcode. */
export function SalesReturnVariants({ skus, onResetVariant, onChooseVariant }: SalesReturnVariantsProps) {
  const items = useMemo(() => transformSKUsToItemData(skus), [skus]);
  return <ChooseVariant items={items} onClose={onResetVariant} onSubmit={onChooseVariant} show />;
}
