import { COLOR_TOKENS } from '@/components/theme/colors';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import type { WithState } from '@/orders/jobs/orderJobRules';
import { PICKING_TEXTS } from '@/orders/texts';
import { OrderDataState, type PickerOrderJob, PickerOrderVersion } from '@/orders/types';
import { RECOMMENDED_LOGIN_HOURS } from './constants';
import type { PickerHomeMetrics, PickerIncentiveRow } from './performance/metricsTypes';

export const getStoreStatus = (isOpen: boolean) => (isOpen ? PICKING_TEXTS.OPEN : PICKING_TEXTS.CLOSE);

export const getStoreStatusColor = (isOpen: boolean) =>
  isOpen ? COLOR_TOKENS.COMMS.POSITIVE : COLOR_TOKENS.DISABLED.SLATE_ALPHA_60;

export const isNewJob = (job: WithState) => job.state === OrderDataState.NEW;

export const isV1Order = (version?: PickerOrderVersion | null) => version === PickerOrderVersion.V1;

export const filterOrdersBySearchText = <Job extends Pick<PickerOrderJob, 'orderJobId'>>(
  jobs: readonly Job[],
  text: string,
) => jobs.filter((job) => job.orderJobId.includes(text));

export const showLoginHoursImpression = (
  isAlreadyShown: boolean,
  pickerMetrics: Pick<PickerHomeMetrics, 'loginDurationHrs'> | null,
) => !isAlreadyShown && (pickerMetrics?.loginDurationHrs ?? 0) >= RECOMMENDED_LOGIN_HOURS;

export const areAllIncentivesZeroedOut = (rows: readonly Pick<PickerIncentiveRow, 'order_incentive'>[]) =>
  rows.every((row) => row.order_incentive === `${SYMBOL_TEXTS.RUPEE}0`);
