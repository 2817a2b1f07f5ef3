import type { CycleCountTask } from '../types';
import { getInitialReport, type ReportAction, reportReducer } from './reportReducer';

const loaded: ReportAction = { type: 'loaded', task: { task_id: 'T-1' } as CycleCountTask };
const ended: ReportAction = { type: 'requestEnded' };
const sentLate: ReportAction[] = [loaded, { type: 'sendingBegan' }, { type: 'timeRanOut' }];
const refused: ReportAction = { type: 'refused', isOnHold: false, isOutdated: false };

test.each<[string, ReportAction[], string, string]>([
  ['a first load that brings nothing has failed', [ended], 'failed', ''],
  ['a later one leaves the task as it was', [loaded, { type: 'loadingBegan' }, ended], 'counting', ''],
  [
    'a count that is accepted late is in time',
    [...sentLate, { type: 'accepted', endTime: 1 }, ended],
    'sent',
    '',
  ],
  ['a late refusal is told first', [...sentLate, refused, ended], 'counting', 'API_ERROR'],
  [
    'and then that the time is over',
    [...sentLate, refused, ended, { type: 'alertClosed' }],
    'counting',
    'TIME_OVER',
  ],
  [
    'which is told at once when no callback hears of the answer',
    [...sentLate, ended],
    'counting',
    'TIME_OVER',
  ],
])('%s', (_name, actions, phase, alert) => {
  const state = actions.reduce(reportReducer, getInitialReport());
  expect([state.phase, state.modalState.type]).toEqual([phase, alert]);
});

test('a refusal that tells only what has changed leaves the rest of the task, and the countdown goes on', () => {
  const taskWith = (version: number, task_payload: CycleCountTask['task_payload']) =>
    ({ task_id: 'T-1', version, task_payload }) as CycleCountTask;
  const known = { remaining_duration: { seconds: 60 }, inventory_report: [{ expiry_date: '2027-01-31' }] };
  const { taskInfo } = [
    { ...loaded, task: taskWith(1, known) },
    { ...refused, changedTask: taskWith(2, { remaining_duration: null }) },
  ].reduce(reportReducer, getInitialReport());
  expect(taskInfo).toMatchObject(taskWith(2, known));
});
