import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';

const MESSAGE_IN_MS = 10000;

export interface QuantityRules {
  showSecondaryInput?: boolean;
  maxQtyAllowed?: number;
  maxQtyAllowed2?: number;
  zeroAllowed?: boolean;
  zeroSecondaryAllowed?: boolean;
  /** Values from outside; each new one replaces what was typed. */
  quantityProp?: number;
  quantityProp2?: number;
  /** The first quantity must be exactly `maxQtyAllowed`. */
  exactMaxQtyBtnEnable?: boolean;
  /** Each scan of one of these barcodes counts one more. */
  scanEnabled?: { enabled: boolean; barcodes: readonly string[]; scanErrorText?: string };
}

function useTypedQuantity(initial: number, limit: number, given: number | undefined, onTyped: () => void) {
  const [value, setValue] = useState(initial);
  useEffect(() => {
    if (given !== undefined) setValue(given);
  }, [given]);
  const onChange = (text: string) => {
    onTyped();
    setValue(Number(text));
  };
  return { value, setValue, onChange, limit };
}

export function useQuantities(rules: QuantityRules) {
  const limit = rules.maxQtyAllowed || MAX_QTY_ALLOWED;
  const limit2 = rules.maxQtyAllowed2 || MAX_QTY_ALLOWED;
  /** How often the limit was hit since the message was last hidden. */
  const [hits, setHits] = useState(0);
  const hideMessage = () => setHits(0);
  const { setValue, ...first } = useTypedQuantity(0, limit, rules.quantityProp, hideMessage);
  const { setValue: _, ...second } = useTypedQuantity(1, limit2, rules.quantityProp2, hideMessage);

  useEffect(() => {
    if (hits === 0) return;
    const timer = setTimeout(() => setHits(0), MESSAGE_IN_MS);
    return () => clearTimeout(timer);
  }, [hits]);

  const countScan = (text: string) => {
    if (!rules.scanEnabled?.barcodes.includes(text.trim())) {
      BottomSnackBar(rules.scanEnabled?.scanErrorText);
    } else if (first.value >= limit) {
      Keyboard.dismiss();
      setHits(hits + 1);
    } else {
      setValue(first.value + 1);
    }
  };

  const isFirstAcceptable =
    first.value <= limit &&
    (first.value !== 0 || rules.zeroAllowed) &&
    (!rules.exactMaxQtyBtnEnable || first.value === rules.maxQtyAllowed);
  const isSecondAcceptable =
    !rules.showSecondaryInput ||
    (second.value <= limit2 && (second.value !== 0 || rules.zeroSecondaryAllowed));
  return {
    first,
    second,
    isAcceptable: Boolean(isFirstAcceptable && isSecondAcceptable),
    countScan,
    isMessageShown: hits > 0,
    hideMessage,
  };
}
