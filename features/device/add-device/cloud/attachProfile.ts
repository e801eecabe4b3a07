// How far attaching a profile has come. Nothing attaches one yet.
import { reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';

/**
 * A different prefix from that of the set-up requests, so the two groups of types can't collide.
 */
const area = 'FEATURES/DEVICE/DEVICE_SETTING/GENERAL_SETTING';

export const AttachProfileActions = {
  attachProfile: action(`${area}/ATTACH_PROFILE_PROGRESS`, (payload: unknown) => ({ payload })),
  attachProfileSuccess: action(`${area}/ATTACH_PROFILE_SUCCESS`, (payload: unknown) => ({ payload })),
  attachProfileFailure: action(`${area}/ATTACH_PROFILE_FAILURE`, (payload: unknown) => ({ payload })),
  attachProfileResetState: action(`${area}/ATTACH_PROFILE_RESET_STATE`),
};

const initial = { status: 'INIT', msg: '' };

/**
 * Success is called 'READY' here, not 'SUCCESS' as for a created device. The payloads of the
 * answers aren't kept; only the status moves, until a reset brings back `initial`.
 */
export const AttachProfileReducer = reducerOf(initial, on => {
  on(AttachProfileActions.attachProfile, state => ({ ...state, status: 'ATTACH_PROFILE_PROGRESS' }));
  on(AttachProfileActions.attachProfileSuccess, state => ({ ...state, status: 'READY' }));
  on(AttachProfileActions.attachProfileFailure, state => ({ ...state, status: 'ERROR' }));
  on(AttachProfileActions.attachProfileResetState, () => initial);
});
