import { useCallback, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { isGigWorker } from '@/core/session/userRules';
import { PICKING_TEXTS } from '@/orders/texts';
import { areAllIncentivesZeroedOut } from '../homeRules';
import { usePickingViewModel } from '../usePickingViewModel';
import type { PickerPayoutRow } from './metricsTypes';
import { useFiguresPage } from './useFiguresPage';

const TOAST_IN_MS = 3000;

export function useGigIncentiveScreenViewController() {
  const { fetchPickerMonthlyIncentives, ...model } = usePickingViewModel(
    'user',
    'gigV4Enabled',
    'pickerMonthlyIncentiveMetrics',
    'pickerMonthlyIncentivePayoutMetrics',
  );
  const { user, gigV4Enabled, pickerMonthlyIncentiveMetrics, pickerMonthlyIncentivePayoutMetrics } = model;
  const months = pickerMonthlyIncentiveMetrics.metrics;
  const hasEarnings = isGigWorker(user, gigV4Enabled ?? false);
  const [selectedPayoutItem, setSelectedPayoutItem] = useState<PickerPayoutRow | null>(null);

  return {
    ...useFiguresPage(fetchPickerMonthlyIncentives, months),
    pickerMonthlyIncentiveMetrics,
    pickerMonthlyIncentivePayoutMetrics,
    hasEarnings,
    showList: months.length >= 2 && !areAllIncentivesZeroedOut(months),
    showPayoutList: hasEarnings && pickerMonthlyIncentivePayoutMetrics.metrics.length > 0,
    selectedPayoutItem,
    /** Opens the breakdown of a day that pays something; null closes it. */
    toggleGigPayoutPopup: useCallback((row: PickerPayoutRow | null) => {
      if (!row || row.payout) setSelectedPayoutItem(row);
      else BottomSnackBar(PICKING_TEXTS.ORDERS_AND_LOGIN_HOURS_COMPLETED_DO_NOT_QUALIFY, TOAST_IN_MS);
    }, []),
  };
}
