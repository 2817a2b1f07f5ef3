import { StackActions } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';
import fc from 'fast-check';
import { navigationRef } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { logInToApp, renderApp, standIn } from '../../../../pod/appInProcess';
import { cases } from '../../../../pod/generatedCases';
import { connectPod } from '../../../../pod/inProcess';
import { CycleCountSliceAction } from '../cycleCountSlice';
import type { CycleCountTask, CycleCountTaskPayload, EAuditTaskType, InventoryReportBatch } from '../types';
import { useInventoryInputController } from './useInventoryInputController';

/**
 * A loader counts an item, all units at once or batch by batch. Meanwhile other screens cover his own, and the back end
 * changes his task. He can always finish, and then the store has what he confirmed, no more and no less.
 */

interface Count {
  taskId: string;
  /** As he has chosen it. None right after a login, where he resumes a count before the store's settings have come. */
  type: EAuditTaskType;
}
const COUNTS: Record<string, Count> = {
  'all units at once': { taskId: 'T-5007-1', type: 'Quantity Audit' },
  'batch by batch': { taskId: 'T-5034-1', type: 'Batch Audit' },
  'batch by batch, before the store’s settings have come': { taskId: 'T-5034-1', type: '' },
};

interface Turn {
  /**
   * What he wants to do, or what happens to his task. After 'changed and read' he visits another screen, so
   * that the app reads the task anew.
   */
  kind: string;
  /** The expiry date of the batch that he adds, or that comes or goes. Some goods have none. */
  date: string | null;
  accepted: number;
  damaged: number;
}
const turn: fc.Arbitrary<Turn> = fc.record({
  kind: fc.constantFrom(
    'go on',
    'go on',
    'recount',
    'add',
    'not found',
    'back',
    'changed',
    'changed and read',
  ),
  date: fc.constantFrom(null, '2020-01-01', '2099-01-10', '2099-01-11', '2099-01-12'),
  accepted: fc.nat(99),
  damaged: fc.nat(9),
});
const TO_THE_END: Turn[] = Array(99).fill({ kind: 'go on', date: '2099-01-20', accepted: 7, damaged: 1 });

const connection = connectPod();
const { pod, notes } = connection;
const { CYCLE_COUNT_INVENTORY_SCREEN: FORM } = ScreenNames;
const { seen, App } = standIn({ Elsewhere: () => undefined, [FORM]: useInventoryInputController });
const openScreen = (name: keyof typeof seen, params?: object) =>
  act(() => navigationRef.dispatch(StackActions.push(name, params)));

let ownTaskId = '';
/** His task as the store has it. */
const inStore = () =>
  pod.state.tasks.byId[ownTaskId] as unknown as Omit<CycleCountTask, 'task_payload'> & {
    task_payload: CycleCountTaskPayload & { agg_count?: Omit<InventoryReportBatch, 'expiry_date'> };
  };
const isFinished = () => inStore().task_state === 'TASK_STATE_COMPLETED';

/** A batch comes to the task's list, or leaves it. */
function changeTask(date: Turn['date']) {
  const { version, task_payload } = inStore();
  const listed = task_payload.inventory_report;
  const others = listed?.filter(({ expiry_date }) => expiry_date !== date);
  const inventory_report = others?.length === listed?.length ? others?.concat({ expiry_date: date }) : others;
  const changed = { ...inStore(), version: version + 1, task_payload: { ...task_payload, inventory_report } };
  Object.assign(pod.state.tasks.byId, { [ownTaskId]: changed });
}

async function play({ taskId, type }: Count, turns: Turn[]) {
  ownTaskId = taskId;
  pod.reset();
  logInToApp(connection, '9000000002', 'LOADER');
  const isBatchAuditFlowEnabled = type !== '';
  store.dispatch(
    CycleCountSliceAction.addCycleCountConfig({ isCycleCountEnabled: true, isBatchAuditFlowEnabled }),
  );
  store.dispatch(CycleCountSliceAction.updateAuditTaskTypeSelection(type));
  const { unmount } = renderApp(App);
  openScreen(FORM, { taskId, hasNavigatedFromResumeTask: type === '' });

  const confirmed = new Map<unknown, unknown[]>();
  const confirm = ({ state, handleFooterBtnCTA }: (typeof seen)[typeof FORM]) => {
    const { selectedBatch, inventoryValues } = state;
    const counts = [Number(inventoryValues.acceptedUnits), Number(inventoryValues.damagedUnits)];
    confirmed.set(selectedBatch.expiry_date ?? null, selectedBatch.ui_batch_not_found ? [] : counts);
    handleFooterBtnCTA();
  };

  /** What the fields hold between two batches. The next batch would begin with it. */
  const leftovers = new Set<string>();

  /** Does what the screen allows. */
  const take = ({ kind, date, accepted, damaged }: Turn) => {
    const screen = seen[FORM];
    const { state, batchAudit, shouldShowBatchSelectionView: isBatchAudit } = screen;
    const { acceptedUnits, damagedUnits } = state.inventoryValues;
    if (/changed/.test(kind)) changeTask(state.selectedBatch.expiry_date ?? date);
    else if (state.showSuccessPopup) jest.advanceTimersByTime(2000);
    else if (state.modalState.type) screen.handleCloseModal();
    else if (state.stackBatchImpression) batchAudit.clearStackBatchImpression(true);
    else if (screen.showBatchSelectionListView) {
      leftovers.add(acceptedUnits + damagedUnits);
      const batches = state.taskInfo?.task_payload?.inventory_report;
      const next = batches?.find((batch) => kind === 'recount' || !batch.is_audit_complete);
      if (next && kind !== 'add') batchAudit.handleBatchSelection(next);
      else if (kind === 'go on' && !screen.isBtnDisabled()) screen.handleFooterBtnCTA();
      else if (date) batchAudit.onDateChange({ type: 'set' } as never, new Date(`${date}T12:00`));
    } else if (kind === 'back' && (isBatchAudit || state.showConfirmCard)) screen.goBackHandler();
    else if (state.showConfirmCard || state.selectedBatch.ui_batch_not_found) confirm(screen);
    else if (kind === 'not found' && isBatchAudit) batchAudit.handleBatchNotFound(true);
    else if (kind === 'recount' || !acceptedUnits || !damagedUnits) {
      screen.handleValueChange(String(accepted), 'acceptedUnits');
      screen.handleValueChange(String(damaged), 'damagedUnits');
    } else screen.handleFooterBtnCTA();
  };

  const untilAnswered = () =>
    act(async () => {
      for (let tick = 0; tick < 8; tick += 1) await new Promise(setImmediate);
    });
  await untilAnswered();
  act(() => seen[FORM].batchAudit.toggleDateView());
  for (const one of [...turns, ...TO_THE_END]) {
    if (isFinished()) break;
    act(() => take(one));
    if (one.kind === 'changed and read') {
      openScreen('Elsewhere');
      act(() => navigationRef.goBack());
    }
    await untilAnswered();
  }
  unmount();

  expect(notes.splice(0)).toEqual([]);
  expect(isFinished()).toBe(true);
  expect([...leftovers].join('')).toBe('');
  const { agg_count, inventory_report } = inStore().task_payload;
  expect(agg_count !== undefined).toBe(type === 'Quantity Audit');
  const booked = (inventory_report ?? [{ expiry_date: null, ...agg_count }]).map(
    ({ expiry_date, accepted_quantity, damaged_quantity, ui_batch_not_found }) =>
      [expiry_date ?? null, ui_batch_not_found ? [] : [accepted_quantity, damaged_quantity]] as const,
  );
  expect(booked).toHaveLength(confirmed.size);
  expect(new Map(booked)).toEqual(confirmed);
}

beforeAll(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  globalThis.requestIdleCallback = () => 0;
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
});

it.each(Object.entries(COUNTS))('%s', (_how, count) =>
  fc.assert(
    fc.asyncProperty(fc.array(turn, { maxLength: 25, size: 'max' }), (turns) => play(count, turns)),
    cases(60),
  ),
);
