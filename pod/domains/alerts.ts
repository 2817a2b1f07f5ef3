import type { PushMessageRecord } from '@/platform/pushMessages';
import { filledText, record } from '../checks';
import { type Domain, route, success } from '../domain';
import { requestHeaders, TASKS } from '../protocol';

interface AlertsState {
  /** Times at which managers acknowledged a pod-stress alert. */
  acknowledgedAt: number[];
}

type Severity = 'high' | 'medium' | 'low';

const podStress = (severity: Severity): PushMessageRecord => ({
  notification: { title: 'Pod under stress', body: 'Orders come in faster than they are picked' },
  data: {
    type: 'PICKER_STRESS',
    notificationData: JSON.stringify({ activePickers: 3, severity, stress: 1.8, storeServiceable: true }),
  },
});

/** Title and text come in the message's data, as the store's services may also send them. */
const handoverQueue = (severity: Severity): PushMessageRecord => ({
  data: {
    type: 'FLEX_HANDLER_STRESS',
    notification: JSON.stringify({ title: 'Handler needed', body: 'Ready orders are piling up' }),
    notificationData: JSON.stringify({ mfrOrderCount: 9, severity, deCount: 4 }),
  },
});

export const alerts: Domain<AlertsState> = {
  opening: () => ({ acknowledgedAt: [] }),

  happenings: {
    'Pod stress, high': () => podStress('high'),
    'Pod stress, medium': () => podStress('medium'),
    'Pod stress, over': () => podStress('low'),
    'Handover queue, high': () => handoverQueue('high'),
    'Handover queue, medium': () => handoverQueue('medium'),
    'Handover queue, over': () => handoverQueue('low'),
  },

  routes: [
    route('PATCH', `${TASKS}/api/v1/acknowledge/pickerStressNotification`, {
      headers: requestHeaders,
      query: { storeId: filledText },
      body: record({}),
      answer: ({ pod }) => {
        pod.state.alerts.acknowledgedAt.push(pod.now());
        return success();
      },
    }),
  ],
};
