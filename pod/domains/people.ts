import { randomBytes } from 'node:crypto';
import type { AuthStoreRecord, LoggedInUser, UserRole } from '@/core/session/authTypes';
import { filledText, matching, oneOf, optional, record, text } from '../checks';
import { type Code, type Domain, openRoute, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import {
  FRONT,
  loginHeaders,
  logoutHeaders,
  otpHeaders,
  PICKER,
  pickerHeaders,
  requestHeaders,
  TASKS,
} from '../protocol';
import { STORE } from '../store/stores';

export const OTP = '123456';

interface Person {
  id: number;
  name: string;
  /** The first is the primary one. */
  roles: UserRole[];
  stores: string[];
  /** The worker's training. Courses with `isRoadBlock` have to be finished before the next login. */
  courses: { name: string; isRoadBlock: boolean; completionPercentage: number }[];
  isGigWorker: boolean;
}

export interface Worker extends Person {
  mobile: string;
  role: UserRole;
}

interface PeopleState {
  /** By mobile number. */
  people: Record<string, Person>;
  /** Sessions that a logout ended, with the time. */
  ended: Record<string, number>;
  /** Sessions opened before this time have expired. */
  sessionsFrom: number;
  /** Push tokens by device. */
  devices: Record<string, string>;
}

const person = (id: number, name: string, roles: UserRole[], further: Partial<Person> = {}): Person => ({
  id,
  name,
  roles,
  stores: [STORE.id],
  courses: [],
  isGigWorker: false,
  ...further,
});

const openingPeople = (): Record<string, Person> => ({
  '9000000001': person(101, 'Mira Solen', ['PICKER'], { isGigWorker: true }),
  '9000000002': person(102, 'Tavi Brenk', ['LOADER']),
  '9000000003': person(103, 'Jonas Elm', ['HANDLER']),
  '9000000004': person(104, 'Petra Adler', ['MANAGER']),
  '9000000005': person(105, 'Robin Hale', ['LOADER', 'PICKER', 'HANDLER']),
  '9000000006': person(106, 'Nia Ford', ['PICKER'], {
    courses: [{ name: 'Cold chain', isRoadBlock: true, completionPercentage: 40 }],
  }),
  '9000000007': person(107, 'Ivo Lind', ['PICKER'], { stores: [] }),
  '9000000008': person(108, 'Suri Vale', ['MANAGER', 'PICKER', 'HANDLER']),
});

/**
 * A token says whose it is, so that a login outlives a restart of the pod: the first word is the step of the
 * login that gave it out.
 */
type Step = 'sms' | 'otp' | 'session';

const makeToken = (pod: Pod, step: Step, mobile: string, role: UserRole) =>
  [step, mobile, role, pod.now().toString(36), randomBytes(4).toString('hex')].join('.');

export interface Session {
  state: 'running' | 'is unknown' | 'has expired' | 'has ended';
  worker?: Worker;
  endedAt?: number;
}

function readToken(pod: Pod, step: Step, token: string): Session {
  const { people, ended, sessionsFrom } = pod.state.people;
  const [givenAt = '', mobile = '', role, openedAt = ''] = token.split('.');
  const owner = people[mobile];
  const worksAs = owner?.roles.find((known) => known === role);
  if (givenAt !== step || !owner || !worksAs) return { state: 'is unknown' };
  const worker = { ...owner, mobile, role: worksAs };
  const endedAt = ended[token];
  if (endedAt !== undefined) return { state: 'has ended', endedAt };
  if (Number.parseInt(openedAt, 36) < sessionsFrom) return { state: 'has expired' };
  return { state: 'running', worker };
}

export const sessionOf = (pod: Pod, token: string) => readToken(pod, 'session', token);

/** Logs a worker in, as the last step of the login does. */
export function openSession(pod: Pod, mobile: string, role: UserRole): AuthStoreRecord | undefined {
  const owner = pod.state.people.people[mobile];
  if (!owner) return undefined;
  const tid = makeToken(pod, 'session', mobile, role);
  const user: LoggedInUser = {
    id: owner.id,
    name: owner.name,
    role,
    mobile,
    mappedStores: owner.stores,
    type: 'PELVAN',
    primarySkillType: 'BASIC',
    employmentType: owner.isGigWorker ? 'GIG_WORKER' : 'SALARIED',
    status: 'FREE',
    authorizedToPerformStoreActions: role === 'MANAGER' || role === 'PICKER',
    tid,
  };
  const storeInfo = owner.stores.includes(STORE.id) ? [STORE] : [];
  return { statusCode: 0, statusMessage: 'Success', data: user, storeInfo, sid: `sid-${owner.id}`, tid };
}

const header = (value: string | string[] | undefined) => (typeof value === 'string' ? value : '');
const expired = () => refusal('Your login has expired', 1, 401);

const signInCodes = (pod: Pod): Code[] => [
  ...Object.entries(pod.state.people.people).map(([mobile, { name, roles }]) => ({
    text: mobile,
    label: `${name}, ${roles.join(' and ').toLowerCase()}`,
  })),
  { text: OTP, label: 'The one-time password of everybody' },
];

export const people: Domain<PeopleState> = {
  opening: () => ({ people: openingPeople(), ended: {}, sessionsFrom: 0, devices: {} }),
  codes: (pod, worker) => (worker ? [] : [{ title: 'Sign in', codes: signInCodes(pod) }]),

  routes: [
    openRoute('POST', `${PICKER}/api/v2/zuno-picker/send-otp`, {
      headers: otpHeaders,
      body: record({ phone: matching(/^\d{10}$/, 'a number of ten digits') }),
      answer: ({ pod, body: { phone } }) => {
        const owner = pod.state.people.people[phone];
        const [role] = owner?.roles ?? [];
        if (!owner || !role) return refusal('This mobile number is not registered');
        return success(undefined, {
          tid: makeToken(pod, 'sms', phone, role),
          mavloCourseList: owner.courses,
        });
      },
    }),

    openRoute('POST', `${TASKS}/api/v1/user/authenticate`, {
      headers: requestHeaders,
      body: record({ otp: text }),
      answer: ({ pod, headers, body: { otp } }) => {
        const { worker } = readToken(pod, 'sms', header(headers.tid));
        if (!worker) return expired();
        if (otp !== OTP) return refusal('Wrong OTP. Please try again');
        return success({ tid: makeToken(pod, 'otp', worker.mobile, worker.role) });
      },
    }),

    openRoute('GET', `${TASKS}/api/v1/user/data`, {
      headers: requestHeaders,
      query: { rolesSortBy: optional(text) },
      answer: ({ pod, headers }) => {
        const { worker } = readToken(pod, 'otp', header(headers.tid));
        if (!worker) return expired();
        const [primaryRole, ...secondaryRoles] = worker.roles;
        return success({ primaryRole, secondaryRoles, name: worker.name });
      },
    }),

    openRoute('POST', `${FRONT}/api/v1/zuno-picker/login`, {
      headers: loginHeaders,
      query: {
        phone: matching(/^\d{10}$/, 'a number of ten digits'),
        otp: text,
        source: oneOf('TL_RETAILS_TASKS_APP'),
        role: optional(filledText),
      },
      answer: ({ pod, headers, query }) => {
        const token = header(headers['x-gtid']);
        const { worker } = [readToken(pod, 'otp', token), readToken(pod, 'sms', token)].find(
          ({ state }) => state === 'running',
        ) ?? { worker: undefined };
        if (worker?.mobile !== query.phone) return expired();
        if (query.otp !== OTP) return refusal('Wrong OTP. Please try again');
        const asked = query.role ?? worker.role;
        const role = worker.roles.find((known) => known === asked);
        if (!role) return refusal(`You don't work as ${asked}`);
        return { status: 200, body: openSession(pod, worker.mobile, role) };
      },
    }),

    route('POST', `${FRONT}/api/v1/zuno-picker/logout`, {
      headers: logoutHeaders,
      answer: ({ pod, headers }) => {
        pod.state.people.ended[header(headers['x-tid'])] = pod.now();
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/device-mapping`, {
      headers: pickerHeaders,
      body: record({ token: text, deviceId: text, appId: oneOf(1) }),
      answer: ({ pod, body }) => {
        pod.state.people.devices[body.deviceId] = body.token;
        return success();
      },
    }),
  ],
};
