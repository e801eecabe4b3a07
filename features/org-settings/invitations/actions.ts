/*
 * Defines the actions that lead an invitation from request to result and back to the start. The
 * success action ignores its first argument and keeps the request's payload as `invited`, so
 * listeners know which invitation went through.
 */
import { action } from '@/core/sagas/operation';
import type { InvitePayload } from './types';

export const InviteUserActions = {
  inviteUser: action('FEATURES/ORG_SETTINGS/USER/INVITE', (payload: InvitePayload) => ({ payload })),
  inviteUserSuccess: action(
    'FEATURES/ORG_SETTINGS/USER/INVITE/SUCCESS',
    (_: unknown, { payload }: { payload: InvitePayload }) => ({ invited: payload }),
  ),
  inviteUserFailure: action('FEATURES/ORG_SETTINGS/USER/INVITE/FAILURE'),
  resetInviteUser: action('FEATURES/ORG_SETTINGS/USER/INVITE/RESET'),
};
