import type { RootState } from '@/core/store/rootState';

export const jobsSelector = (state: RootState, jobId: string) => state.Jobs.jobHashMap[jobId];

export const PRUploadMetadataSelector = (state: RootState, jobId = '') => state.Jobs.PRUploadMetadata[jobId];
