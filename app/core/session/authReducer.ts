import { ActionTypes } from '@/core/store/actionTypes';
import { type AuthState, type LoggedInUser, SORT_ROLES_PARAM, UserRole } from './authTypes';

const initialAuthState: AuthState = {
  user: null,
  updateApp: false,
  storeInfo: [],
  sid: '',
  userRole: UserRole.OTHER,
  storeId: '',
  tid: '',
  authRolesSortParam: SORT_ROLES_PARAM.DEFAULT,
};

export type AuthAction =
  | { type: typeof ActionTypes.CLEAR_ALL }
  | {
      type: typeof ActionTypes.UPDATE_AUTH_STORE;
      payload: Pick<AuthState, 'user' | 'sid' | 'storeInfo' | 'userRole' | 'storeId' | 'tid'>;
    }
  | { type: typeof ActionTypes.AUTH_ROLES_SORT_PARAM; payload: SORT_ROLES_PARAM }
  | { type: typeof ActionTypes.UPDATE_USER; user: LoggedInUser }
  | { type: typeof ActionTypes.UPDATE_APP }
  | { type: typeof ActionTypes.CLEAR_UPDATE_APP };

export default function authReducer(state: AuthState = initialAuthState, action: AuthAction): AuthState {
  switch (action.type) {
    case ActionTypes.CLEAR_ALL:
      // The role that a buzzer asked for is meant for the login after this logout.
      return { ...initialAuthState, authRolesSortParam: state.authRolesSortParam };
    case ActionTypes.UPDATE_AUTH_STORE: {
      const { user, sid, storeInfo, userRole, storeId, tid } = action.payload;
      return { ...state, user, sid, storeInfo, userRole, storeId, tid };
    }
    case ActionTypes.AUTH_ROLES_SORT_PARAM:
      return { ...state, authRolesSortParam: action.payload };
    case ActionTypes.UPDATE_USER:
      return { ...state, user: action.user };
    case ActionTypes.UPDATE_APP:
      return { ...state, updateApp: true };
    case ActionTypes.CLEAR_UPDATE_APP:
      return { ...state, updateApp: false };
    default:
      return state;
  }
}
