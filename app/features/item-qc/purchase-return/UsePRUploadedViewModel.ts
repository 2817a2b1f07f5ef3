import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import {
  ImageUploadFlowType,
  type ImageUploadMetadata,
  ImageUploadRepository,
  type OnUploadFailure,
} from './imageUploadService';
import {
  addAttestedPRImageForGRNJob,
  addAttestedPRLinkForGRNJob,
  clearPRUploadMetadataByJobID,
  removeAttestedPRImagesForGRNJob,
  setIsPRAttestedForGRNJob,
  updateInvoiceDetailsForPRUpload,
} from './prUploadReducer';

/** What the sign screen and the photo screen read, write and send. */
export function UsePRUploadedViewModel() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  const { imageLimit, imageSize } = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadConfig);
  return {
    tid,
    user,
    maxImageLimit: imageLimit,
    imageSizeLimitInKB: imageSize,
    dispatch,

    setIsPRAttested: (jobId: string, isAttested: boolean) =>
      dispatch(setIsPRAttestedForGRNJob(jobId, isAttested)),
    addPRAttestedImageURI: (jobId: string, dataUri: string) =>
      dispatch(addAttestedPRImageForGRNJob(jobId, dataUri)),
    addPRAttestedS3Link: (jobId: string, link?: string | null) =>
      dispatch(addAttestedPRLinkForGRNJob(jobId, link ?? undefined)),
    removePRUploadedImages: (jobId: string) => dispatch(removeAttestedPRImagesForGRNJob(jobId)),
    clearPRUploadMetadata: (jobId: string) => dispatch(clearPRUploadMetadataByJobID(jobId)),
    updateInvoiceDetails: (jobId: string, job: Partial<ServerJob>) =>
      dispatch(updateInvoiceDetailsForPRUpload(jobId, false, job)),

    fetchPRUploadMetadata: (
      objectName: string,
      onSuccess: OnBody<ImageUploadMetadata> | undefined,
      onError: OnError,
    ) =>
      ImageUploadRepository.getMetadataForImageUpload(
        tid,
        ImageUploadFlowType.PR_ATTEST_FLOW,
        objectName,
        dispatch,
        onSuccess,
        onError,
      ),
    uploadImageToS3: (
      preSignedUrl: string,
      bytes: Uint8Array,
      onSuccess: () => void,
      onError: OnUploadFailure,
    ) => ImageUploadRepository.uploadImageViaPresignedURL(tid, preSignedUrl, bytes, onSuccess, onError),
  };
}
