export const UserRole = {
  LOADER: 'LOADER',
  MANAGER: 'MANAGER',
  PICKER: 'PICKER',
  HANDLER: 'HANDLER',
  OTHER: 'OTHER',
} as const;
export type UserRole = (typeof UserRole)[keyof typeof UserRole];

export const UserType = {
  PELVAN: 'PELVAN',
  STORE: 'STORE',
  ADMIN: 'ADMIN',
  PELVAN_ADMIN: 'PELVAN_ADMIN',
} as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

export const IUserStatus = { FREE: 'FREE', BUSY: 'BUSY' } as const;
export type IUserStatus = (typeof IUserStatus)[keyof typeof IUserStatus];

export const IEmploymentType = { SALARIED: 'SALARIED', GIG_WORKER: 'GIG_WORKER' } as const;
export type IEmploymentType = (typeof IEmploymentType)[keyof typeof IEmploymentType];

export const IPrimarySkillType = { BASIC: 'BASIC', PHARMACIST: 'PHARMACIST' } as const;
export type IPrimarySkillType = (typeof IPrimarySkillType)[keyof typeof IPrimarySkillType];

/** Which role the role selection lists first at the next login. */
export const SORT_ROLES_PARAM = {
  DEFAULT: '',
  FLEX_HANDLER: 'FLEX_HANDLER',
  PICKER_STRESS_HANDLER: 'PICKER_STRESS_HANDLER',
} as const;
export type SORT_ROLES_PARAM = (typeof SORT_ROLES_PARAM)[keyof typeof SORT_ROLES_PARAM];

export interface LoggedInUser {
  id: number;
  name: string;
  role?: UserRole | null;
  mobile: string;
  deviceId?: string | null;
  /** Store ids; the first is the working store. */
  mappedStores?: string[] | null;
  type?: UserType | null;
  primarySkillType?: IPrimarySkillType | null;
  employmentType?: IEmploymentType | null;
  status?: IUserStatus | null;
  /** May open and close the store. */
  authorizedToPerformStoreActions?: boolean | null;
  /** Added by the role selection, not by the server. */
  secondaryRoles?: UserRole[] | null;
  tid?: string | null;
}

export interface StoreInfo {
  id: string;
  name: string;
  locality?: string | null;
  city?: { name: string } | null;
}

/** The body of a successful login answer, saved whole on the device. */
export interface AuthStoreRecord {
  statusCode: number;
  statusMessage?: string | null;
  data: LoggedInUser;
  storeInfo?: StoreInfo[] | null;
  sid: string;
  tid: string;
}

export interface AuthState {
  /** Null when nobody is logged in. */
  user: LoggedInUser | null;
  /** Raised when the back end no longer serves this app version. */
  updateApp: boolean;
  storeInfo: StoreInfo[];
  sid: string;
  userRole: UserRole;
  storeId: string;
  tid: string;
  authRolesSortParam: SORT_ROLES_PARAM;
}
