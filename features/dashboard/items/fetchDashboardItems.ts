/*
 * Reads a dashboard's widgets and reports the outcome to the store: the worker puts the shaped
 * answer as a success, and the error handler puts a failure unless the request was a reload.
 */
import { call, put } from 'typed-redux-saga';
import { due, dueRecord, list, record, recordOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import { isReload } from '@/core/reducer';
import type { DashboardItemsAnswer } from '../types';
import { DashboardItemsActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.getDashboardItems>;

const config = dueRecord({
  title: text,
  type: text,
  dataConfig: record({}),
  viewConfig: record({ type: text, chartType: text, chartSettings: record({}), positionMeta: list(place => place) }),
});

export const getItems = async ({ slug, dashboard_uuid }: Request['payload']) =>
  recordOf<DashboardItemsAnswer>(await httpGet(`orgs/${slug}/dashboard/${dashboard_uuid}/dashboard_items`), {
    dashboard_items: due(list(record({ config })), []),
  });

/**
 * Nothing is caught here: if `getItems` throws, the success is not put and the error goes up to
 * the wrapper set in saga.ts, which has `dashboardItemsFailed` as its `onError`.
 */
export function* getDashboardItemsData({ payload }: Request) {
  yield* put(Actions.handleGetDashboardItemsSuccess(yield* call(getItems, payload)));
}

/** When the widgets were only being read again, a failure is ignored: those on screen stay. */
export function* dashboardItemsFailed(error: unknown, request: Request) {
  if (!isReload(request)) yield* put(Actions.handleGetDashboardItemsFailure(error));
}
