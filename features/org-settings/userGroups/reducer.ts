import { type FetchStatus, reducerOf } from '@/core/reducer';
import { UserGroupListActions, type UserGroupAssociation } from './actions';

const initialState: { status: FetchStatus; userGroupList: readonly UserGroupAssociation[] } = {
  status: 'INIT',
  userGroupList: [],
};

export const userGroupListReducer = reducerOf(initialState, on => {
  on(UserGroupListActions.getUserGroupList, state => ({ ...state, status: 'PROGRESS' }));
  on(UserGroupListActions.usersGroupListSuccess, (_, { data }) => ({ status: 'SUCCESS', userGroupList: data }));
  on(UserGroupListActions.usersGroupListFailure, state => ({ ...state, status: 'ERROR' }));
  on(UserGroupListActions.resetUserGroupList, () => initialState);
});
