import { type FetchStatus, reducerOf } from '@/core/reducer';
import { type DatapointNarrowbands, GetDeviceNarrowbandActions as Actions, type NarrowbandConfig } from './actions';

interface NarrowbandState {
  status: FetchStatus;
  narrowbandList: readonly DatapointNarrowbands[];
  /** The bands of the X axis stand for those of all three. */
  narrowbandConfigList: readonly NarrowbandConfig[];
}

const initial: NarrowbandState = { status: 'INIT', narrowbandList: [], narrowbandConfigList: [] };

const shownAxis = 'SNS_ACC_X_AXIS';

export const getNarrowbandReducer = reducerOf(initial, on => {
  on(Actions.getDeviceNarrowbandList, () => ({ ...initial, status: 'PROGRESS' }));
  on(Actions.getDeviceNarrowbandListSuccess, (_, { payload }) => ({
    status: 'SUCCESS',
    narrowbandList: payload,
    narrowbandConfigList:
      payload.find(({ raw_datapoint_type }) => raw_datapoint_type === shownAxis)?.narrowband_config ?? [],
  }));
  on(Actions.getDeviceNarrowbandListFailure, () => ({ ...initial, status: 'ERROR' }));
  on(Actions.deviceNarrowbandListReset, () => initial);
});
