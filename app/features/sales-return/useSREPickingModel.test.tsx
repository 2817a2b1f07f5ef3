import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setTriageActions } from '@/core/network/networkModule';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import {
  getCompleteTaskPayload,
  transformInwardingTaskToItemData,
  transformSkuItemToSalesReturnItem,
} from './salesReturnItemRules';
import { useSREPickingModel } from './useSREPickingModel';

const { pod, notes, logIn } = connectPod();
const JOB = 'J-5009';
const filled = configureStore({ reducer: rootReducer }) as AppStore;
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={filled}>{children}</Provider>;
const model = () => renderHook(useSREPickingModel, { wrapper }).result.current;
const returns = () => store.getState().SalesReturn;
const onSuccess = jest.fn();
const onError = jest.fn();

beforeAll(() => {
  fillStore(filled);
  setTriageActions({ onAuthRevoked: () => () => undefined, onAppObsolate: () => () => undefined });
});
beforeEach(() => {
  jest.clearAllMocks();
  pod.reset();
  logInToApp({ logIn }, '9000000004', 'MANAGER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

it('keeps the lists when they cannot be fetched, and ends the loading even for a refused app version', async () => {
  await model().getJobsForSRE();
  const { historyData, salesReturnInwardingJobs } = returns();
  expect(salesReturnInwardingJobs).toHaveLength(1);
  for (const [status, text] of [
    [500, 'Something went wrong'],
    [403, 'Failed to load Sales return Jobs'],
  ] as const) {
    pod.answers = [{ path: '*/jobs', status, body: {} }];
    await model().getJobsForSRE();
    expect(returns()).toMatchObject({ isLoading: false, isError: true, errorMsg: text });
  }
  expect(returns()).toMatchObject({ historyData, salesReturnInwardingJobs });
});

it('keeps a completed job with its OTP, also when the list cannot be fetched after it', async () => {
  const complete = () => model().completeSalesReturn(JOB, onSuccess, onError, 1);
  await model().getJobsForSRE();
  const [listed] = returns().salesReturnInwardingJobs;
  // The answer may tell no more than what has changed.
  const completed = { job_id: JOB, version: 2 };
  pod.answers = [
    { path: '*job/complete', status: 200, body: { statusCode: 0, data: completed } },
    { path: '*/jobs', status: 500, body: {}, times: 2 },
  ];
  await complete();
  expect(onSuccess).toHaveBeenCalledWith('-');
  expect(returns().savedJob).toEqual({ ...listed, ...completed });
  await complete();
  expect(returns().isError).toBe(true);
  expect(returns().savedJob?.job_payload?.attributes?.return_otp).toMatch(/^\d{4}$/);
});

it.each([
  ['no answer of its own', { responses: [] }, 'Something went wrong'],
  ['a refusal', { responses: [{ statusCode: 1, message: 'Unknown product' }] }, 'Unknown product'],
  ['an answer in the data', { data: { responses: [{ statusCode: 0 }] } }, undefined],
])('takes a created task by %s', async (_, body, error) => {
  const item = transformSkuItemToSalesReturnItem(transformInwardingTaskToItemData({ task_id: '' }), 0);
  pod.answers = [{ path: '*tasks/create', status: 200, body: { statusCode: 0, ...body } }];
  await model().createSRETask(getCompleteTaskPayload(item, JOB), onSuccess, onError);
  expect(onSuccess).toHaveBeenCalledTimes(error ? 0 : 1);
  expect(onError.mock.calls.map(([message]) => message)).toEqual(error ? [error] : []);
});
