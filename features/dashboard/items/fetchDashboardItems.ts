import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import type { DashboardItemsAnswer } from '../types';
import { DashboardItemsActions as Actions } from './actions';

type Request = ReturnType<typeof Actions.getDashboardItems>;

const getItems = ({ slug, dashboard_uuid }: Request['payload']) =>
  httpGet<DashboardItemsAnswer>(`orgs/${slug}/dashboard/${dashboard_uuid}/dashboard_items`);

export function* getDashboardItemsData({ payload }: Request) {
  yield* put(Actions.handleGetDashboardItemsSuccess(yield* call(getItems, payload)));
}

export function* dashboardItemsFailed(error: unknown) {
  yield* put(Actions.handleGetDashboardItemsFailure(error));
}
