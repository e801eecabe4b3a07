// The orbits of a shaft at one event, one for each pair of axes.
import { record, recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import type { VAOrbitPlotData } from '../chartTypes';
import { requestPrefix } from '../constants';
import type { LooseId } from '../types';

const name = `${requestPrefix}FETCH_ORBIT_PLOT_DATA`;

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

const orbit = record({});
const orbits = {
  horizontal_axial_orbit_plot: orbit,
  horizontal_vertical_orbit_plot: orbit,
  vertical_axial_orbit_plot: orbit,
};

export const { ask: askForOrbits } = question({
  asks: Actions.fetchOrbitPlotData,
  answers: Actions.fetchOrbitPlotDataSuccess,
  fails: Actions.fetchOrbitPlotDataFailure,
  send: async ({ slug, deviceID, eventId, odr, dpid }): Promise<VAOrbitPlotData> => {
    const path = `orgs/${slug}/devices/${deviceID}/datapoints/orbit_plot`;
    return recordOf(await httpGet(`${path}?event_id=${eventId}&odr=${odr}&dpid=${dpid}`), orbits);
  },
  tells: reasonOf,
});
