import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, Keys } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordErrorNC, recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import type { LoggedInUser } from '@/core/session/authTypes';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { safeStringify } from '@/core/utils/jsonUtils';
import { messageOf } from '@/core/utils/valueChecks';
import { wait } from '@/core/utils/wait';
import type { Photo, PhotoOptions, TakePhoto } from '@/platform/CameraView';
import { CameraModules } from '@/platform/hostModules';

const CAPTURE_OPTIONS: PhotoOptions = { quality: 0.8, width: 720 };

const CACHE_ATTEMPTS = 3;
const CACHE_RETRY_IN_MS = 500;

type EventUser = LoggedInUser | null;

/** Gets the photo's data URI, and its file's address if it has one. After a failure both texts are empty. */
export type CaptureCallback = (dataUri: string, hasError: boolean, fileUri: string) => void;

const reasonOf = (error: unknown) => messageOf(error) ?? ERROR_TEXTS.SOME_ERROR_OCCURED;

function reportFailure(eventName: string, error: string, user?: EventUser, data?: Photo) {
  recordNREvent({
    eventName,
    error,
    ...(data && { data: reportText(data) }),
  });
  recordGTMEvent(
    {
      [Keys.OBJECT_NAME]: eventName,
      [Keys.OBJECT_VALUE]: data ? { error, data } : error,
      [Keys.EVENT]: EventNames.IMPRESSION,
    },
    user,
  );
}

/** Takes a picture with the open camera. Never throws: a failure reaches the callback and the result. */
export async function handleImageCapture(
  takePhoto: TakePhoto | undefined,
  options: Partial<PhotoOptions> = {},
  onCaptured?: CaptureCallback,
  user?: EventUser,
): Promise<{ hasError: boolean }> {
  const fail = (error: string, data?: Photo) => {
    reportFailure(NR_EVENT_NAMES.CAMERA_IMAGE_CAPTURE_ERROR, error, user, data);
    onCaptured?.('', true, '');
    return { hasError: true };
  };
  if (!takePhoto) return fail(ERROR_TEXTS.CAMERA_REF_NOT_FOUND);
  let photo: Photo;
  try {
    photo = await takePhoto({ ...CAPTURE_OPTIONS, ...options });
  } catch (error) {
    return fail(reasonOf(error));
  }
  if (!photo.base64) return fail(ERROR_TEXTS.CAMERA_IMAGE_URI_MISSING, photo);
  onCaptured?.(TEXTS.BASE_64_IMAGE_URI + photo.base64, false, photo.uri ?? '');
  return { hasError: false };
}

export interface ImageBinaryData {
  binaryData?: Uint8Array<ArrayBuffer>;
  dataSizeInKB?: number;
  err?: unknown;
}

/** The bytes of a photo's data URI, for an upload. */
export function getImageBinaryData(dataUri?: string, user?: EventUser): ImageBinaryData | undefined {
  if (!dataUri) return undefined;
  const prefix = TEXTS.BASE_64_IMAGE_URI;
  try {
    const text = atob(dataUri.startsWith(prefix) ? dataUri.slice(prefix.length) : dataUri);
    const binaryData = Uint8Array.from(text, (character) => character.charCodeAt(0));
    return { binaryData, dataSizeInKB: binaryData.length / 1024 || undefined };
  } catch (err) {
    reportFailure(NR_EVENT_NAMES.IMAGE_URI_CONVERSION_ERROR, reasonOf(err), user);
    return { err };
  }
}

export const getImageFileName = (key: string, flow: string): string => `${Date.now()}_${key}_${flow}.jpg`;

/** Asks the host app to drop the photos that it keeps for an order; the caller does not wait for it. */
export function emptyCacheDirectory(orderId: string, attempt = 1): void {
  try {
    CameraModules.emptyCacheFolder(orderId).catch(async () => {
      if (attempt >= CACHE_ATTEMPTS) return;
      await wait(CACHE_RETRY_IN_MS);
      emptyCacheDirectory(orderId, attempt + 1);
    });
  } catch (error) {
    recordNREvent({
      eventName: NR_EVENT_NAMES.FAILED_TO_CLEAR_CACHE_FOLDER,
      error: safeStringify(error, true),
    });
    recordErrorNC(error);
  }
}
