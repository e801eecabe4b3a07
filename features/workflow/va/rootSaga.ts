// Every watcher of the analysis that runs as long as the app does.
import { all, call } from 'typed-redux-saga';
import { watchVAMasterControllerSaga } from './controller/masterController';
import { watchVARouteParamHandlerSaga } from './links/routeParamHandler';
import { watchVaDeviceDatapointsSaga } from './requests/deviceDatapoints';
import { watchVAEventDiagnosisSagas } from '@/features/diagnosis/store';
import { watchVASensorListSaga } from './sensors/buildList';
import { watchVAAddTraceListSaga } from './traces/buildList';

const watchers = [
  watchVAEventDiagnosisSagas,
  watchVaDeviceDatapointsSaga,
  watchVAMasterControllerSaga,
  watchVASensorListSaga,
  watchVAAddTraceListSaga,
  watchVARouteParamHandlerSaga,
];

export function* vaControllerRootSaga() {
  yield* all(watchers.map(watcher => call(watcher)));
}
