// Every watcher of the analysis that runs as long as the app does.
import { all, call } from 'typed-redux-saga';
import { watchVAMasterControllerSaga } from './controller/masterController';
import { watchVARouteParamHandlerSaga } from './links/routeParamHandler';
import { watchVANarrowbandListSaga } from './narrowbands/fetchList';
import { watchVAChangeSpeedSaga } from './requests/changeSpeed';
import { watchVaDeviceDatapointsSaga } from './requests/deviceDatapoints';
import { watchFetchVADeviceEventsSaga } from './requests/deviceEvents';
import { watchFetchVAEventDataSaga } from './requests/eventData';
import { watchVAEventDiagnosisSagas } from '@/features/diagnosis/store';
import { watchFetchVANBDataSaga } from './requests/narrowbandData';
import { watchFetchVANarrowbandsSaga } from './requests/narrowbands';
import { watchFetchVATimeDomainDataSaga } from './requests/timeDomainData';
import { watchVAUserUnitChangeSaga } from './requests/userUnitChange';
import { watchVAUserUnitsSaga } from './requests/userUnits';
import { watchTaWaterfallEventsSaga } from './requests/waterfallEvents';
import { watchVASensorListSaga } from './sensors/buildList';
import { watchVAAddTraceListSaga } from './traces/buildList';

const watchers = [
  watchVAUserUnitsSaga,
  watchVAUserUnitChangeSaga,
  watchFetchVADeviceEventsSaga,
  watchFetchVANarrowbandsSaga,
  watchFetchVANBDataSaga,
  watchFetchVAEventDataSaga,
  watchFetchVATimeDomainDataSaga,
  watchVAEventDiagnosisSagas,
  watchVAChangeSpeedSaga,
  watchVaDeviceDatapointsSaga,
  watchTaWaterfallEventsSaga,
  watchVAMasterControllerSaga,
  watchVASensorListSaga,
  watchVAAddTraceListSaga,
  watchVANarrowbandListSaga,
  watchVARouteParamHandlerSaga,
];

export function* vaControllerRootSaga() {
  yield* all(watchers.map(watcher => call(watcher)));
}
