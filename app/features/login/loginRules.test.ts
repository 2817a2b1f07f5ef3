import type { AuthStoreRecord, UserRole } from '@/core/session/authTypes';
import {
  getSecondaryRoles,
  getUserRolesList,
  hasUserCompletedRoadblockCourses,
  isValidOTP,
  isValidPhoneNumber,
  sortRolesByHint,
} from './loginRules';

test('phone numbers have ten digits, OTPs six', () => {
  const faulty = ['', '123456789', '12345678901', '12345 6789', '+123456789', '12345x7890'];
  expect(['1234567890', ...faulty].filter(isValidPhoneNumber)).toEqual(['1234567890']);
  expect(['123456', '12345', '1234567', '12345a'].filter(isValidOTP)).toEqual(['123456']);
});

const courses = (...list: [isRoadBlock: boolean, completionPercentage: unknown][]) =>
  list.map(([isRoadBlock, completionPercentage]) => ({
    isRoadBlock,
    completionPercentage: completionPercentage as number,
  }));

test.each([
  ['one unfinished course', courses([true, 100], [true, 40], [false, 0]), 1],
  ['progress that is no number', courses([true, '100'], [true, undefined]), 2],
  ['voluntary courses', courses([false, 0]), 0],
  ['no list', undefined, 0],
])('training that keeps a worker out: %s', (_case, list, noOfCoursePending) => {
  const isCompleted = noOfCoursePending === 0;
  expect(hasUserCompletedRoadblockCourses(list)).toEqual({ isCompleted, noOfCoursePending });
});

test('the role that an alert asks for comes first, and the others stay at hand', () => {
  const roles = getUserRolesList({ data: { primaryRole: 'MANAGER', secondaryRoles: ['PICKER', 'HANDLER'] } });
  expect(sortRolesByHint(roles, '')).toEqual(['MANAGER', 'PICKER', 'HANDLER']);
  expect(sortRolesByHint(roles, 'FLEX_HANDLER')).toEqual(['HANDLER', 'MANAGER', 'PICKER']);
  expect(sortRolesByHint(['MANAGER'], 'PICKER_STRESS_HANDLER')).toEqual(['MANAGER']);

  const login = (role: UserRole): Pick<AuthStoreRecord, 'data'> => ({
    data: { id: 1, name: 'Petra', mobile: '', role },
  });
  expect(getSecondaryRoles(roles, login('HANDLER'))).toEqual(['MANAGER', 'PICKER']);
});
