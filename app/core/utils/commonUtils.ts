import type { UnknownAction } from '@reduxjs/toolkit';
import { APP_ENV, Constants, StoreCPConfig } from '@/core/config/constants';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import {
  IEmploymentType,
  type LoggedInUser,
  type StoreInfo,
  UserRole,
  UserType,
} from '@/core/session/authTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { isAndroid, isIOS } from '@/platform/device';
import { type Received, withoutNulls } from './received';
import { isString, safeJsonParse } from './valueChecks';

// Texts and records

/** Fills {0}, {1}, … with the values; {-1} and {-2} stand for the braces themselves. */
export const format = (template: string, ...values: (string | number | null | undefined)[]) =>
  template.replace(/\{(-?\d+)\}/g, (_placeholder, digits: string) => {
    const index = Number(digits);
    if (index === -1) return '{';
    if (index === -2) return '}';
    return String(values[index] ?? '');
  });

export const formatAndappendPlularText = (template = '', count = 0) =>
  format(template, count) + (count > 1 ? 's' : '');

/** JSON text; for what cannot be written as JSON null, or the empty text if asked for. */
export function safeStringify(value: unknown, emptyOnError: true): string;
export function safeStringify(value: unknown, emptyOnError?: boolean): string | null;
export function safeStringify(value: unknown, emptyOnError = false) {
  const onError = emptyOnError ? '' : null;
  try {
    return JSON.stringify(value) ?? onError;
  } catch {
    return onError;
  }
}

/** A deep copy through JSON: keys without a value are dropped. */
export function cloneDeepObject<T>(value: T): T {
  if (value === undefined) return value;
  try {
    return JSON.parse(JSON.stringify(value));
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return value;
  }
}

/** A table with one entry a key, from a list in which several keys share an entry. The last one of a key counts. */
export const expandToObject = <Render>(
  entries: readonly { keys: readonly string[]; render: Render }[],
): Record<string, Render> =>
  Object.fromEntries(entries.flatMap(({ keys, render }) => keys.map((key) => [key, render])));

/** One entry of the pod configuration, which holds most of its values as JSON text. */
export function getConfigData<T = unknown>(
  key: string,
  body: { data?: object | null } | null | undefined,
): Received<T> | null {
  const entries: Record<string, unknown> = { ...body?.data };
  const entry = entries[key];
  return safeJsonParse<T>(isString(entry) ? entry : safeStringify(entry));
}

/** Photo upload settings of one kind of job. */
export interface FileUploadConfig {
  imageSize?: number;
  imageLimit?: number;
  enabledForPrUpload?: boolean;
  enabledForGatepass?: boolean;
}

export function getFileUploadConfig(kind: string, settings: Received<FileUploadConfig> | null | undefined) {
  const { imageSize, imageLimit, enabledForPrUpload, enabledForGatepass } = withoutNulls(settings);
  const config: FileUploadConfig = {};
  if (imageSize) config.imageSize = imageSize;
  if (imageLimit) config.imageLimit = imageLimit;
  if (kind === StoreCPConfig.GRN_JOB) config.enabledForPrUpload = enabledForPrUpload;
  if (kind === StoreCPConfig.HANDLER) config.enabledForGatepass = enabledForGatepass;
  return config;
}

export interface ReviewCountByIssueType {
  imageUploadIssueCount: number;
  itemReviewCount: number;
  removePackagingIssueCount: number;
}

/** All counts but that of the given issue type are 0. */
export const getReviewCountBasedOnIssueType = (
  reviews: readonly unknown[],
  issueType: string | undefined,
): ReviewCountByIssueType => {
  const isImageUpload = issueType === ReviewIssueType.IMAGE_UPLOAD;
  const isPackaging = issueType === ReviewIssueType.REMOVE_PACKAGING_BAG;
  return {
    imageUploadIssueCount: isImageUpload ? reviews.length : 0,
    itemReviewCount: isImageUpload || isPackaging ? 0 : reviews.length,
    removePackagingIssueCount: isPackaging ? reviews.length : 0,
  };
};

export const getUserCity = (stores?: StoreInfo[] | null) => stores?.[0]?.city?.name ?? '';

/** "Store | City", or the store alone when its city is not known. */
export function formatStoreDisplay(storeName: string, stores?: StoreInfo[] | null) {
  const city = getUserCity(stores);
  return city ? `${storeName} | ${city}` : storeName;
}

/** For comparing a scanned location code with the expected one. */
export const strLowerAndRemoveSpaces = (text: string) => text.replace(/\s/g, '').toLowerCase();

export const isEqual = (value: unknown, other: unknown) => value === other;
export const getSmallestNumber = (values: number[]) => Math.min(...values);
export const roundOffTwoDecimal = (value?: number | null) => Number((value ?? 0).toFixed(2));

/** For whole addresses that hold no user input. Single values are encoded by `encodeValue` of the network layer. */
export const urlBuilder = (address: string) => address.replace(/#/g, '%23');
export const urlEncoder = (address: string) => encodeURI(address);

export const wait = (ms: number) =>
  new Promise<void>((resolve) => {
    setTimeout(resolve, ms);
  });

// Dispatch

export function dispatchAndLog<Action extends UnknownAction>(
  dispatch: (action: Action) => unknown,
  action: Action,
) {
  LoggerUtil.log('ACTION TYPE: ', action.type);
  dispatch(action);
}

/** Marks this version of the app as no longer served. */
export const updateApp = (): AppThunk => (dispatch) =>
  dispatchAndLog(dispatch, { type: ActionTypes.UPDATE_APP });

// Users, stores and flows

type User = Partial<LoggedInUser> | null | undefined;

export const isRolePicker = (user: User) => user?.role === UserRole.PICKER;
export const isRoleLoader = (user: User) => user?.role === UserRole.LOADER;
export const isRoleManager = (user: User) => user?.role === UserRole.MANAGER;
export const isManagerRole = (role?: string | null) => role === UserRole.MANAGER;
export const isTypePelvan = (user: User) => user?.type === UserType.PELVAN;
export const isGigWorker = (user: User, isGigEnabled?: boolean) =>
  isGigEnabled === true && user?.employmentType === IEmploymentType.GIG_WORKER;

/** Category that marks a store allowed to sell alcohol. */
export const ALCOHOL_IDENTIFIER = 23;
export const isStoreAlcohol = (status?: { categories?: { id: number }[] | null } | null) =>
  status?.categories?.some(({ id }) => id === ALCOHOL_IDENTIFIER) ?? false;

export const isDevAppEnv = () => {
  const env = Constants.getAppEnv();
  return env === APP_ENV.DEV || env === APP_ENV.UAT;
};
export const isAndroidDevice = () => isAndroid;
export const isIOSDevice = () => isIOS;
