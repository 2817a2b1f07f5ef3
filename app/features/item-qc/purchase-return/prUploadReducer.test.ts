import { freeze, type UnknownAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { ActionTypesV2 } from '@/task-service/jobs/jobActionTypes';
import type { JobInvoice, ServerJob } from '@/task-service/jobs/jobTypes';
import prUpload, { type PRUploadState, prUploadInitState } from './prUploadReducer';

const run = (state: PRUploadState, ...actions: UnknownAction[]) =>
  actions.reduce(prUpload, freeze(state, true));

test('photos are kept only for jobs whose purchase return was attested', () => {
  const attest = (jobId: string): UnknownAction => ({
    type: ActionTypesV2.SET_IS_PR_ATTESTED,
    payload: { jobId, isPRAttested: true },
  });
  const addImage = (jobId: string): UnknownAction => ({
    type: ActionTypesV2.ADD_ATTESTED_PR_IMAGE,
    payload: { jobId, attestedPRImage: 'photo' },
  });
  const state = run(
    prUploadInitState,
    attest('A'),
    addImage('A'),
    addImage('B'),
    attest('C'),
    attest('A'),
    attest(''),
  );
  expect(state.PRUploadMetadata).toEqual({
    A: { isPRAttested: true, attestedPRImages: ['photo'], attestedPRLinks: [] },
    C: { isPRAttested: true, attestedPRImages: [], attestedPRLinks: [] },
  });
  const cleared = run(state, {
    type: ActionTypesV2.CLEAR_PR_UPLOAD_METADATA_BY_JOB_ID,
    payload: { jobId: 'A' },
  });
  expect(Object.keys(cleared.PRUploadMetadata)).toEqual(['C']);
});

test('the stepper ends each invoice as uploaded or skipped', () => {
  const invoiceDetails: JobInvoice[] = [{ isActiveStep: true }, { isPRUploadDone: true }, {}];
  const move = (isPRUploadSkipped?: boolean, jobDetails?: Partial<ServerJob>): UnknownAction => ({
    type: ActionTypesV2.UPDATE_PR_UPLOAD_INVOICE_DETAILS,
    payload: { jobId: 'J', isPRUploadSkipped, jobDetails },
  });
  const state = run(
    prUploadInitState,
    {
      type: ActionTypesV2.ADD_PR_UPLOAD_INVOICE_DETAILS,
      payload: { jobId: 'J', invoiceDetails, jobDetails: { job_id: 'J' } },
    },
    move(true),
    move(false, { version: 2 }),
    move(false, {}),
    move(),
  );
  expect(state.PRUploadInvoiceDetails.J?.invoiceDetails).toEqual([
    { isActiveStep: false, isPRUploadSkipped: true },
    { isActiveStep: false, isPRUploadDone: true },
    { isActiveStep: false, isPRUploadDone: true },
  ]);
  expect(state.PRUploadSelectedJobDetails).toEqual({ job_id: 'J', version: 2 });
  expect(run(state, { type: ActionTypes.CLEAR_ALL })).toEqual(prUploadInitState);
});
