import { useState } from 'react';
import { useDebouncedEffect } from '@/core/utils/timerHooks';
import { PickingObjectNames } from '../analytics';
import { isIMEIValid } from '../labelRules';
import { createPickingEvents } from '../pickingEvents';
import { IMEI_TEXTS } from '../texts';

const MAX_IMEIS = 2;
const ERROR_SHOWN_IN_MS = 2000;

/** The IMEIs of one phone, in the order in which they were captured. */
export function useIMEIScan(orderJobId: string) {
  const { logImpression } = createPickingEvents(orderJobId);
  const [imeis, setImeis] = useState<string[]>([]);
  const [error, setError] = useState<{ text: string }>();
  const [isManualEntryOpen, setManualEntryOpen] = useState(false);
  const isComplete = imeis.length >= MAX_IMEIS;

  // Another wrong scan starts the time anew.
  useDebouncedEffect(() => setError(undefined), ERROR_SHOWN_IN_MS, [error]);

  return {
    imeis,
    isComplete,
    errorText: error?.text,
    isManualEntryOpen,
    openManualEntry() {
      setManualEntryOpen(true);
      logImpression(PickingObjectNames.PICKING_ITEM_IMEI_INPUT);
    },
    closeManualEntry: () => setManualEntryOpen(false),

    /** For scanned and typed texts alike. */
    handleScan(text: string) {
      const imei = text.trim();
      const isValid = isIMEIValid(imei);
      if (isValid) setImeis((captured) => [...captured, imei].slice(0, MAX_IMEIS));
      setError(isValid ? undefined : { text: IMEI_TEXTS.INCORRECT_IMEI_SCANNED });
      logImpression(
        isValid
          ? PickingObjectNames.PICKING_ITEM_IMEI_SCANNED
          : PickingObjectNames.PICKING_ITEM_IMEI_SCANNED_ERROR,
        { imeiScanned: JSON.stringify(imei) },
      );
      setManualEntryOpen(false);
    },

    handleUndo: (position: number) =>
      setImeis((captured) => captured.filter((_, index) => index !== position)),
  };
}
