import { createAction, createReducer } from '@reduxjs/toolkit';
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

interface UserUpdate {
  type: typeof ActionTypes.UPDATE_USER;
  user: LoggedInUser;
}

type Login = Pick<AuthState, 'user' | 'sid' | 'storeInfo' | 'userRole' | 'storeId' | 'tid'>;

export const updateAuthStore = createAction<Login>(ActionTypes.UPDATE_AUTH_STORE);
export const setRolesSortParam = createAction<SORT_ROLES_PARAM>(ActionTypes.AUTH_ROLES_SORT_PARAM);

export default createReducer(initialAuthState, (builder) =>
  builder
    // A logout keeps this one field: if an alert has asked for a role, the next login lists that role first.
    .addCase(ActionTypes.CLEAR_ALL, ({ authRolesSortParam }) => ({ ...initialAuthState, authRolesSortParam }))
    .addCase(updateAuthStore, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(setRolesSortParam, (state, { payload }) => {
      state.authRolesSortParam = payload;
    })
    .addCase(ActionTypes.UPDATE_USER, (state, action: UserUpdate) => {
      state.user = action.user;
    })
    .addCase(ActionTypes.UPDATE_APP, (state) => {
      state.updateApp = true;
    })
    .addCase(ActionTypes.CLEAR_UPDATE_APP, (state) => {
      state.updateApp = false;
    }),
);
