import {
  IEmploymentType,
  type LoggedInUser,
  type StoreInfo,
  UserRole,
  UserType,
} from '@/core/session/authTypes';

type User = Partial<LoggedInUser> | null | undefined;

export const isRolePicker = (user: User) => user?.role === UserRole.PICKER;
export const isRoleLoader = (user: User) => user?.role === UserRole.LOADER;
export const isRoleManager = (user: User) => user?.role === UserRole.MANAGER;
export const isManagerRole = (role?: string | null) => role === UserRole.MANAGER;
export const isTypePelvan = (user: User) => user?.type === UserType.PELVAN;
export const isGigWorker = (user: User, isGigEnabled?: boolean) =>
  isGigEnabled === true && user?.employmentType === IEmploymentType.GIG_WORKER;

export const getUserCity = (stores?: StoreInfo[] | null) => stores?.[0]?.city?.name ?? '';

/** "Store, Locality", or the store alone where its locality is not known. */
export const getStoreAddress = ({ name, locality }: StoreInfo) => (locality ? `${name}, ${locality}` : name);

/** "Store | City", or the store alone when its city is not known. */
export function formatStoreDisplay(storeName: string, stores?: StoreInfo[] | null) {
  const city = getUserCity(stores);
  return city ? `${storeName} | ${city}` : storeName;
}
