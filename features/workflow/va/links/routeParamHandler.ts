// Opens an analysis as a link, an alarm, a device or live mode asks for it.
import { call, put, takeLatest } from 'typed-redux-saga';
import { VANavigationSource } from '@/core/config/enums';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { resetTypes } from '@/core/sagas/resetTypes';
import { selectState } from '@/core/store';
import { genericError } from '@/core/utils/errors';
import { defaultODR, waterfallYAxisUnits } from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { settingsDrawnAtOnce } from '../controller/settingRules';
import { getVALiveModeSensorDataWithMetadata } from '../selectors';
import { setYAxisUnitAndHandleResponse } from '../settings/yAxisUnit';
import { isOffline, kindOf, type VASource } from '../vaSource';
import { VARouteParamHandlerActions } from './actions';
import { settingsFromParams, waterfallCounts } from './paramSettings';
import { loadingError, waitForVASensorList, waitForVATraceList } from './preselect';
import { waitForTADatapointList } from './preselectDatapoint';
import type { VANavigationParams } from './types';

const { applyVASettings, modifyVASetting, setRouteParamVASetting, updateODRList, vaSettingApplied } =
  VAMasterControllerActions;
const {
  resetVARouteParamHandling,
  startVARouteParamHandling,
  vaRouteParamHandlingFailure,
  vaRouteParamHandlingSuccess,
} = VARouteParamHandlerActions;

/** A failure with two texts: one for the crash report, one for the user. */
class UnusableParams extends Error {
  constructor(
    devReason: string,
    readonly userReason: string,
  ) {
    super(devReason);
  }
}

/**
 * Offers the sampling rates found in the live readings and selects one of them. The Set drops
 * repeats and keeps the order of first appearance: readings at 800, 400 and 800 give the rates 800
 * and 400.
 */
function* offerLiveRates() {
  const readings = yield* selectState(getVALiveModeSensorDataWithMetadata);
  const rates = [...new Set(readings.map(({ odr }) => odr))];
  yield* put(updateODRList(rates));
  const [first] = rates;
  // Without readings there is no rate to select. The throw ends in the catch of
  // vaRouteParamHandlerSaga, which shows the second text to the user.
  if (first === undefined) {
    const devReason = 'Failed to set ODR extracted from sensor data with metadata';
    throw new UnusableParams(devReason, 'Failed to process sensor data.');
  }
  // The default rate is taken only if the readings have it. Otherwise the first one is selected,
  // 800 in the example above.
  yield* put(modifyVASetting('selectedODR', rates.includes(defaultODR) ? defaultODR : first));
}

/**
 * Returns the keys for the sensor list. Where the source doesn't choose sensors, the device id
 * alone serves as the key: "12" has no datapoint part, so parseSensorKeys keeps every sensor of
 * device 12.
 */
const namedSensors = ({ deviceId, sensorKeys }: VANavigationParams, vaSource: VASource): string => {
  const [name, kind, value] =
    kindOf(vaSource).choice === 'sensors'
      ? (['sensorKeys', 'va', sensorKeys] as const)
      : (['deviceId', 'TA', deviceId] as const);
  // An empty text or a 0 counts as missing, like undefined.
  if (value) return String(value);
  throw new UnusableParams(`Mandatory parameter for ${kind} load: ${name} is undefined`, 'Sensor selection failed.');
};

/**
 * Takes over the unit that the link names, if it names one. Neither a missing slug nor a refusal
 * by the cloud stops the analysis from opening.
 */
function* setUnit(slug: string | undefined, { motionUnit }: VANavigationParams, vaSource: VASource) {
  if (!motionUnit) return;
  const unit = String(motionUnit);
  if (slug && !(yield* call(setYAxisUnitAndHandleResponse, slug, unit))) {
    console.warn('Failed to set the bookmark url y axis unit on the cloud');
  }
  // Where the phone keeps the unit, it goes into the settings as well, but only if it is one of
  // the units that the waterfall knows. Any other is passed over silently.
  if (kindOf(vaSource).unitKeeper === 'phone' && waterfallYAxisUnits.includes(unit)) {
    yield* put(modifyVASetting('yAxisUnit', unit));
  }
}

/**
 * Handles two kinds of source: for a device the datapoint is optional, for a datapoint it is
 * mandatory. With any other choice this does nothing.
 */
function* chooseTrendDatapoint(slug: string, params: VANavigationParams, vaSource: VASource) {
  const { deviceId, datapointId } = params;
  const { choice } = kindOf(vaSource);
  if (choice === 'device' && datapointId !== undefined) {
    // If this fails, the plot opens all the same and the user chooses a datapoint.
    yield* call(waitForTADatapointList, slug, Number(deviceId), datapointId, vaSource);
  }
  if (choice !== 'datapoint') return;
  const userReason = 'Datapoint selection failed.';
  if (datapointId === undefined) {
    throw new UnusableParams('Mandatory parameter for waterfall load: datapointId is undefined', userReason);
  }
  // The device id can be relied on here, because namedSensors has already thrown if it was
  // missing. The false is turned into an error so that the catch below tells the user and ends the
  // handling.
  if (!(yield* call(waitForTADatapointList, slug, Number(deviceId), datapointId, vaSource))) {
    throw new UnusableParams('Datapoint pre-selection failed', userReason);
  }
  for (const action of waterfallCounts(params)) yield* put(action);
}

/**
 * The status turns to SUCCESS last, after both actions for the settings have been put, so whoever
 * waits for it does not get ahead of them.
 */
function* succeed() {
  yield* put(vaSettingApplied(settingsDrawnAtOnce));
  yield* put(applyVASettings());
  yield* put(vaRouteParamHandlingSuccess());
}

type Start = ReturnType<typeof startVARouteParamHandling>;

/**
 * Runs the steps in order and ends in one of three ways: through succeed, by throwing, or by a
 * plain return after a failed wait.
 */
function* useParams({ navigationSource, vaSource, routeParams }: Start) {
  const { slug, vaNavigationParams: params } = routeParams ?? {};
  // An empty object is treated like missing parameters, since neither names anything to open.
  if (!params || Object.keys(params).length === 0) {
    throw new UnusableParams('VA navigaation parameters are empty, cannot proceed to load VA', 'Invalid data.');
  }
  yield* put(setRouteParamVASetting('navSource', navigationSource));
  if (navigationSource === VANavigationSource.LIVE_MODE) {
    yield* call(offerLiveRates);
    // An offline source needs only the rates. It finishes before the steps that wait for sensor
    // lists or ask the cloud.
    if (isOffline(vaSource)) {
      yield* call(succeed);
      return;
    }
  }
  // A plain return is enough, because tick has already shown the toast and put the failure.
  // Throwing here would tell the user twice.
  if (!(yield* call(waitForVASensorList, namedSensors(params, vaSource), vaSource))) return;
  yield* call(setUnit, slug, params, vaSource);
  for (const action of settingsFromParams(params, vaSource)) yield* put(action);
  // Trend analysis has no traces, so waiting for their list would never end.
  const hasTraces = Boolean(params.trace) && kindOf(vaSource).choice === 'sensors';
  if (hasTraces && !(yield* call(waitForVATraceList, String(params.trace)))) return;
  yield* call(chooseTrendDatapoint, slug ?? '', params, vaSource);
  console.info('Successfully parsed route params, proceeding to VA Charts screen.');
  yield* call(succeed);
}

/**
 * Turns whatever useParams throws into a crash report, a toast and the ERROR status, so that the
 * loading does not stay in PROGRESS. A cancelled handler doesn't pass through the catch, so it
 * reports nothing.
 */
function* vaRouteParamHandlerSaga(start: Start) {
  try {
    yield* call(useParams, start);
  } catch (error) {
    VTBugsnag.notify('VA route param handler error', error);
    const loading = `loading ${kindOf(start.vaSource).name}`;
    // Only the errors made here carry a text for the user. Others get a general one, and their
    // details go to the crash report alone.
    const reason = error instanceof UnusableParams ? error.userReason : genericError('unknown error', loading);
    yield* put(loadingError(reason));
    yield* put(vaRouteParamHandlingFailure());
  }
}

/**
 * A new start also cancels the one still running, so two links opened in quick succession don't
 * mix their settings.
 */
export function* watchVARouteParamHandlerSaga() {
  const endings = [resetVARouteParamHandling.type, ...resetTypes];
  // The ending actions are listed too, so that they cancel a running handler: after the loading screen was closed, its
  // sensors must not appear in the next analysis.
  yield* takeLatest([startVARouteParamHandling.type, ...endings], function* handleOrEnd(action: Start | { type: '' }) {
    // For an ending action there is nothing left to do, as takeLatest has cancelled the running
    // handler before it calls this one.
    if (action.type === startVARouteParamHandling.type) yield* vaRouteParamHandlerSaga(action);
  });
}
