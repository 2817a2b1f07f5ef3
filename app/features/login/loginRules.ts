import { type AuthStoreRecord, SORT_ROLES_PARAM, UserRole } from '@/core/session/authTypes';
import { MAX_OTP_LENGTH, MAX_PHONE_NUMBER_LENGTH } from './constants';
import type { RoadblockCourse, UserRoles } from './types';

const hasDigits = (text: string, count: number) => text.length === count && /^[0-9]+$/.test(text);

export const isValidPhoneNumber = (text: string) => hasDigits(text, MAX_PHONE_NUMBER_LENGTH);
export const isValidOTP = (text: string) => hasDigits(text, MAX_OTP_LENGTH);

/** The primary role first, then the secondary ones as received. */
export function getUserRolesList({ data }: { data?: UserRoles | null }): UserRole[] {
  const { primaryRole, secondaryRoles } = data ?? {};
  return [...(primaryRole ? [primaryRole] : []), ...(secondaryRoles ?? [])];
}

/** The roles in which the worker did not log in. */
export const getSecondaryRoles = (roles: UserRole[] = [], { data }: Pick<AuthStoreRecord, 'data'>) =>
  roles.filter((role) => role !== data.role);

export function hasUserCompletedRoadblockCourses(courses: RoadblockCourse[] | null | undefined) {
  const pending = Array.isArray(courses)
    ? courses.filter(({ isRoadBlock, completionPercentage }) => isRoadBlock && completionPercentage !== 100)
    : [];
  return { isCompleted: pending.length === 0, noOfCoursePending: pending.length };
}

const HINTED_ROLE: Record<SORT_ROLES_PARAM, UserRole | undefined> = {
  [SORT_ROLES_PARAM.DEFAULT]: undefined,
  [SORT_ROLES_PARAM.FLEX_HANDLER]: UserRole.HANDLER,
  [SORT_ROLES_PARAM.PICKER_STRESS_HANDLER]: UserRole.PICKER,
};

/** Puts the role first that an alert has asked for. */
export function sortRolesByHint(roles: UserRole[], hint: SORT_ROLES_PARAM): UserRole[] {
  const hinted = HINTED_ROLE[hint];
  return [...roles.filter((role) => role === hinted), ...roles.filter((role) => role !== hinted)];
}
