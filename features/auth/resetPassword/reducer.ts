import { type FetchStatus, reducerOf } from '@/core/reducer';
import { ForgotPasswordSubmitActions } from './actions';

export interface ForgotPasswordSubmitState {
  status: FetchStatus;
}

export const forgotPasswordSubmitReducer = reducerOf<ForgotPasswordSubmitState>({ status: 'INIT' }, on => {
  on(ForgotPasswordSubmitActions.forgotPasswordSubmit, () => ({ status: 'PROGRESS' }));
  on(ForgotPasswordSubmitActions.forgotPasswordSubmitSuccess, () => ({ status: 'SUCCESS' }));
  on(ForgotPasswordSubmitActions.forgotPasswordSubmitFailure, () => ({ status: 'ERROR' }));
  on(ForgotPasswordSubmitActions.forgotPasswordSubmitReset, () => ({ status: 'INIT' }));
});
