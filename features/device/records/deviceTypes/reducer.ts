import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type DeviceTypeRecord, GetDeviceTypeActions as Actions } from './actions';

interface DeviceTypeState {
  status: FetchStatus;
  types: readonly DeviceTypeRecord[];
  error?: string;
}

const initial: DeviceTypeState = { status: 'INIT', types: [] };

export const deviceType = reducerOf(initial, on => {
  on(Actions.getDeviceTypes, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.deviceTypeSuccess, (_, { response }) => ({ status: 'SUCCESS', types: response.results }));
  on(Actions.deviceTypeFailure, (_, { error }) => ({ status: 'ERROR', types: [], error }));
  on(Actions.resetDeviceTypeState, () => initial);
});
