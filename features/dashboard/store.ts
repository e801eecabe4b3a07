// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { all, call } from 'typed-redux-saga';
import { assetDashboard, assetWidget, watchAssetImageData } from '@/features/device/asset-status/store';
import { setDefaultDashboardReducer, watchsetDefaultDashboardSaga } from './defaultDashboard/defaultDashboard';
import {
  creationWithItems,
  dashboardCreation,
  dashboardDeletion,
  dashboardUpdate,
  updateWithItems,
} from './editing/dashboards';
import { itemCreation, itemDeletion, itemUpdate, widgetDetails } from './editing/items';
import { dashboardItemsReducer, watchdashboardItemsSaga } from './items/dashboardItems';
import { dashboardListReducer, watchDashboardListSaga } from './list/dashboardList';

export const dashboard = combineReducers({
  widgetDetails: widgetDetails.reducer,
  dashboardItems: dashboardItemsReducer,
  addDashboardReducer: dashboardCreation.reducer,
  updateDashboardReducer: dashboardUpdate.reducer,
  deleteDashboard: dashboardDeletion.reducer,
  createDashboardItem: itemCreation.reducer,
  dashboardList: dashboardListReducer,
  updateDashboardItem: itemUpdate.reducer,
  deleteDashboardItem: itemDeletion.reducer,
  addMultipleDashboardItems: creationWithItems.reducer,
  updateMultipleDashboardItems: updateWithItems.reducer,
  setDefaultDashboard: setDefaultDashboardReducer,
  assetDashboard,
  assetWidget,
});

const watchers = [
  widgetDetails.watch,
  watchdashboardItemsSaga,
  dashboardCreation.watch,
  dashboardUpdate.watch,
  dashboardDeletion.watch,
  itemCreation.watch,
  watchDashboardListSaga,
  itemUpdate.watch,
  itemDeletion.watch,
  creationWithItems.watch,
  updateWithItems.watch,
  watchsetDefaultDashboardSaga,
  watchAssetImageData,
];

export function* dashboardSagas() {
  yield* all(watchers.map(watcher => call(watcher)));
}
