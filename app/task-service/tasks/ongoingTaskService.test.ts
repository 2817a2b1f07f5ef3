import { configureStore } from '@reduxjs/toolkit';
import { navigationRef } from '@/core/navigation/navigationService';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { ASSIGN_TASK, COMPLETE_TASK } from '@/core/network/endpoints';
import { forgetChanges } from '@/core/requests/sendChange';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { AssignTaskAPI } from '@/features/inwarding/inwardingTaskService';
import { addPlacedItems } from '@/features/putaway/putAwayReducer';
import { takePutAway } from '@/features/putaway/takePutAway';
import { RTVRepository } from '@/features/return-to-vendor/rtvService';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import { addInwardingOngoingTask } from '../jobTasksReducer';
import {
  getTaskStatus,
  getTasksForInwardingByJobId,
  getTasksInProgress,
  getTasksInProgressByJobId,
  leaveJob,
  resumePutAway,
} from './ongoingTaskService';
import { completeTask, takeTask } from './taskService';
import type { LoaderTask } from './taskTypes';
import { ITaskAssignBy } from './taskVocabulary';

const ME = '9000000002';
const SOMEBODY_ELSE = '9000000005';
const PUT_AWAY = 'T-5006-1';
const DELIVERY_CHECK = 'T-5004-1';

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const loader = () => store.getState().Loader;
let tid = '';

const refresh = () => store.dispatch(getTasksInProgress(tid));
const idInHand = () => loader().allOngoingTasks[0]?.task_id;

async function begin(taskId: string) {
  const version = pod.state.tasks.byId[taskId]?.version ?? 0;
  const task = (await takeTask({ task_id: taskId, version }, {})).data.data;
  if (!task) throw new Error(`${taskId} can't be begun`);
  return task;
}

jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);

beforeAll(() => {
  const built = configureStore({
    reducer: rootReducer,
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  fillStore(built as AppStore);
});
beforeEach(() => {
  forgetChanges();
  pod.reset();
  store.dispatch({ type: 'CLEAR_ALL' });
  tid = logInToApp({ logIn }, ME, 'LOADER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

test('a put-away keeps its progress for as long as the server has it in progress', async () => {
  const task = await begin(PUT_AWAY);
  store.dispatch(resumePutAway(task));
  const [item] = loader().scannedItems;
  if (item) store.dispatch(addPlacedItems(item));

  store.dispatch(leaveJob());
  await refresh();
  store.dispatch(resumePutAway(task));
  expect([loader().scannedItems.length, loader().placedItems.length]).toEqual([0, 1]);

  // Taken away and given back: only the new version completes it, and an older copy changes nothing.
  store.dispatch(resumePutAway({ ...task, version: task.version + 2 }));
  store.dispatch(resumePutAway(task));
  expect([loader().ongoingTask?.version, loader().placedItems.length]).toEqual([task.version + 2, 1]);

  delete pod.state.tasks.assignedTo[PUT_AWAY];
  await refresh();
  expect([loader().ongoingTask, loader().placedItems, idInHand()]).toEqual([null, [], undefined]);
});

test('only an answer replaces the task in hand; one that was finished here leaves at once', async () => {
  const task = await begin(DELIVERY_CHECK);
  await refresh();
  pod.answers.push({ path: '/api/v1/inprogresstasks', drop: 'request' });
  pod.answers.push({ path: '/api/v1/inprogresstasks', status: 500, body: {} });
  await refresh();
  await refresh();
  expect(idInHand()).toBe(DELIVERY_CHECK);

  const release = holdNextAnswer();
  const older = refresh();
  await completeTask(task);
  expect(idInHand()).toBeUndefined();
  release();
  await older;
  expect(idInHand()).toBeUndefined();
});

test('a late answer brings no tasks into another job, nor any after the job was left', async () => {
  await begin(DELIVERY_CHECK);
  const late = async (request: () => Promise<unknown>, meanwhile: () => unknown) => {
    const release = holdNextAnswer();
    const asked = request();
    await meanwhile();
    release();
    await asked;
  };
  const listOf = (jobId: string) => () =>
    store.dispatch(getTasksForInwardingByJobId(tid, jobId, 'JOB_TYPE_INVENTORY_QC'));

  await late(listOf('J-5004'), listOf('J-5006'));
  expect(new Set(loader().inwardingTasks.map(({ job_id }) => job_id))).toEqual(new Set(['J-5006']));

  await late(
    () => store.dispatch(getTasksInProgressByJobId(tid, 'J-5004')),
    () => store.dispatch(leaveJob()),
  );
  expect([loader().ongoingInwardingTask, loader().inwardingTasks]).toEqual([null, []]);
});

describe('a worker whose task was given to somebody else is led away from its screen', () => {
  const { PUTAWAY, ITEM_QC_DSD_SHIPMENT_SCREEN: QC, LOADER_JOBS_SCREEN: HOME } = ScreenNames;
  const opened = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => undefined);
  beforeEach(() => opened.mockClear());

  type Case = [string, asked: RouteName, now: RouteName, holder: string, title: string | undefined];
  test.each<Case>([
    ['put-away', PUTAWAY, PUTAWAY, SOMEBODY_ELSE, 'Putaway'],
    ['item QC', QC, QC, SOMEBODY_ELSE, 'Item QC'],
    ['still the worker’s own', PUTAWAY, PUTAWAY, ME, undefined],
    ['the worker has gone on', PUTAWAY, HOME, SOMEBODY_ELSE, undefined],
  ])('%s', async (_name, asked, now, holder, title) => {
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: now, name: now } as never);
    const taskId = asked === QC ? DELIVERY_CHECK : PUT_AWAY;
    const task = await begin(taskId);
    store.dispatch(asked === QC ? addInwardingOngoingTask(task) : resumePutAway(task));
    pod.state.tasks.assignedTo[taskId] = holder;

    expect(await getTaskStatus(asked)).toBe(title !== undefined);
    expect(opened.mock.calls).toEqual(
      title
        ? [
            [
              expect.objectContaining({
                type: 'REPLACE',
                payload: { name: 'TaskUnassignErrorScreen', params: { title, taskId } },
              }),
            ],
          ]
        : [],
    );
  });

  test.each([
    ['nobody’s after an assignment', ASSIGN_TASK, true],
    ['nobody’s after a hand-in, which may have been accepted', COMPLETE_TASK, false],
  ])('%s without an answer', async (_name, path, isTakenBack) => {
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: PUTAWAY, name: PUTAWAY } as never);
    pod.answers = [{ path, drop: 'answer' }];
    await takeTask({ task_id: PUT_AWAY, version: 1 }, {});
    const task = pod.state.tasks.byId[PUT_AWAY] as LoaderTask;
    store.dispatch(resumePutAway(task));
    if (!isTakenBack) await completeTask(task);
    delete pod.state.tasks.assignedTo[PUT_AWAY];

    expect(await getTaskStatus(PUTAWAY)).toBe(isTakenBack);
    await refresh();
    expect(opened).toHaveBeenCalledTimes(isTakenBack ? 2 : 0);
  });
});

test('a task that comes beside suggestions is one of them, one with a refusal somebody else’s; neither is in hand', async () => {
  const data = pod.state.tasks.byId['T-5002-IN-6'];
  const wanted = { job_id: 'J-5002', id: '8901', assign_by_type: ITaskAssignBy.BARCODE };
  const answers = [
    { status: 200, body: { statusCode: 0, data, suggested_tasks: [data] } },
    { status: 409, body: { statusCode: 9, data } },
  ];
  for (const { status, body } of answers) {
    pod.answers = [{ path: '*/task/assign', status, body }];
    const answer = await takeTask(wanted, {}, undefined, 9);
    expect(answer).toMatchObject({ data: body, isOvertaken: false });
    expect(idInHand()).toBeUndefined();
  }
});

test('a task keeps what was known of it and its assignment doesn’t tell, at any depth', async () => {
  const { task_info, ...known } = pod.state.tasks.byId[PUT_AWAY] as LoaderTask;
  const told = { task_id: PUT_AWAY, version: 9 };
  const data = { ...told, store_id: null, task_info: { sku_info: null, task_meta_qc: {} } };
  pod.answers = [{ path: '*/task/assign', status: 200, body: { statusCode: 0, data } }];
  const ignore = () => undefined;
  await store.dispatch(takePutAway({ ...known, task_info }, ignore, ignore));
  const kept = { ...known, ...told, task_info: { ...task_info, task_meta_qc: {} } };
  expect(loader().allOngoingTasks).toEqual([kept]);
  expect(loader().scannedItems).toHaveLength(task_info?.sku_info?.length ?? 0);
});

test('a return keeps its kind, and an item its crate, when the assignment gives null for whatever it doesn’t fill in', async () => {
  const ignore = () => undefined;
  const answerWith = (task: object) => {
    const data = { job_id: null, task_type: null, start_time: null, ...task };
    pod.answers = [{ path: '*/task/assign', status: 200, body: { statusCode: 0, data } }];
  };
  answerWith({ task_id: 'T-5008-1', version: 2 });
  await RTVRepository.assignRTVTask(store.dispatch, ignore, ignore, 'J-5008', undefined, 'T-5008-1');
  expect(loader().allOngoingTasks[0]?.task_type).toBe('TASK_TYPE_PICKING');

  answerWith({
    task_id: 'T-5002-IN-6',
    task_payload: { attributes: { in_progress_lpn: null, expiry_date_editable: null } },
  });
  const wanted = { job_id: 'J-5002', id: '8901', assign_by_type: ITaskAssignBy.BARCODE };
  const filterByTags = { TAG_KEY_LPN_ID: 'LPN-20482' };
  await AssignTaskAPI(store.dispatch, ignore, ignore, { ...wanted, filterByTags });
  // Here a null forbids to change the date.
  const attributes = { in_progress_lpn: 'LPN-20482', expiry_date_editable: null };
  expect(loader().allOngoingTasks[0]?.task_payload).toEqual({ attributes });
});
