// The orbits of a shaft at one event, one for each pair of axes.
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { httpGet, showAPIErrorToast } from '@/core/http';
import type { Told } from '@/core/sagas/failureToast';
import { action } from '@/core/sagas/operation';
import type { VAOrbitPlotData } from '../chartTypes';
import type { LooseId } from '../types';
import { askedByCall, prefix } from './answering';

const name = `${prefix}FETCH_ORBIT_PLOT_DATA`;

export const FetchOrbitPlotDataActions = {
  fetchOrbitPlotData: action(
    `${name}_PROGRESS`,
    (slug: string, deviceID: LooseId, eventId: number, odr: number, dpid: number) => ({
      slug,
      deviceID,
      eventId,
      odr,
      dpid,
    }),
  ),
  fetchOrbitPlotDataSuccess: action(`${name}_SUCCESS`, (response: VAOrbitPlotData) => ({ response })),
  fetchOrbitPlotDataFailure: action(`${name}_FAILURE`),
  resetFetchOrbitPlotData: action(name),
};
const Actions = FetchOrbitPlotDataActions;
type Request = ReturnType<typeof Actions.fetchOrbitPlotData>;

const getOrbits = ({ slug, deviceID, eventId, odr, dpid }: Request) =>
  httpGet<VAOrbitPlotData>(
    `orgs/${slug}/devices/${deviceID}/datapoints/orbit_plot?event_id=${eventId}&odr=${odr}&dpid=${dpid}`,
  );

function* fetchOrbits(request: Request): SagaGenerator<VAOrbitPlotData> {
  yield* put(request);
  const orbits = yield* call(getOrbits, request);
  yield* put(Actions.fetchOrbitPlotDataSuccess(orbits));
  return orbits;
}

export const askForOrbits = askedByCall(fetchOrbits, {
  *onError(error): SagaGenerator<Told> {
    const told = yield* call(showAPIErrorToast, error);
    yield* put(Actions.fetchOrbitPlotDataFailure());
    return told;
  },
});
