// Everything that the analysis keeps in the store.
import { combineReducers } from 'redux';
import { vaMasterControllerReducer } from './controller/reducer';
import { vaRouteParamHandlerReducer } from './links/reducer';
import { vaNarrowbandListReducer } from './narrowbands/reducer';
import { vaDeviceDatapointsReducer } from './requests/deviceDatapoints';
import { vaEventDiagnosisReducer } from '@/features/diagnosis/store';
import { vaUserUnitsReducer } from './requests/userUnits';
import { taWaterfallEventsReducer } from './requests/waterfallEvents';
import { vaSensorListReducer } from './sensors/reducer';
import { vaAddTraceListReducer } from './traces/reducer';

/**
 * Each reducer sees only its own part, so whatever needs two of them is joined in a saga, as
 * changeCloudUnit does with the units and the list of narrowbands. The keys are the shape of the
 * state: whoever renames one must also change what reads it, such as the tests with userUnits and
 * addTraceList.
 */
export const vaControllerReducer = combineReducers({
  userUnits: vaUserUnitsReducer,
  vaEventDiagnosis: vaEventDiagnosisReducer,
  vaDeviceDatapoints: vaDeviceDatapointsReducer,
  taWaterfallEvents: taWaterfallEventsReducer,
  sensorList: vaSensorListReducer,
  vaMasterController: vaMasterControllerReducer,
  addTraceList: vaAddTraceListReducer,
  vaNarrowbandList: vaNarrowbandListReducer,
  vaRouteParamHandler: vaRouteParamHandlerReducer,
});
