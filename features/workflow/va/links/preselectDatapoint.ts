// Chooses the datapoint that a link to a trend analysis names.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { VAMasterControllerActions } from '../controller/actions';
import { offerOrbitSettings } from '../orbit/datapoints';
import { askForDeviceDatapoints, VADeviceDatapointsActions } from '../requests/deviceDatapoints';
import type { LooseId } from '../types';
import { kindOf, type VASource } from '../vaSource';

const { modifyVASetting } = VAMasterControllerActions;

/**
 * Returns true if the analysis may go on, which is not the same as having found the datapoint:
 * where the source chooses a device, a missing one is accepted.
 */
export function* waitForTADatapointList(
  slug: string,
  deviceId: number,
  datapointId: LooseId,
  vaSource: VASource,
): SagaGenerator<boolean> {
  const { choice } = kindOf(vaSource);
  if (choice === 'sensors') {
    VTBugsnag.notify(`vaSource = ${vaSource} is invalid for datapoint pre-selection!`);
    return false;
  }
  // Compared as texts, since the id from a link may be a text while dpid is a number: 42 and "42"
  // match.
  const isNamed = ({ dpid }: { dpid: number }) => String(dpid) === String(datapointId);
  const request = VADeviceDatapointsActions.fetchVADeviceDatapoints(slug, deviceId, choice === 'datapoint');
  const { data: datapoints } = yield* call(askForDeviceDatapoints, request);
  if (!datapoints) return false;
  if (choice === 'device') {
    // The search runs over what offerOrbitSettings returns, not over the fetched datapoints. If
    // nothing matches, the setting keeps its value.
    const datapoint = (yield* call(offerOrbitSettings, datapoints)).find(isNamed);
    if (datapoint) yield* put(modifyVASetting('selectedOrbitPlotDP', datapoint));
    return true;
  }
  const datapoint = datapoints.find(isNamed);
  // Here the datapoint is a must, so the caller gets false and turns it into a failure for the
  // user.
  if (!datapoint) {
    console.warn(`DP with dpid ${datapointId} not found in fetched DP list`);
    return false;
  }
  yield* put(modifyVASetting('selectedSensorDatapoint', datapoint));
  return true;
}
