// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import { assetDashboard, assetWidget } from './assetImageData/reducers';

export const dashboard = combineReducers({ assetDashboard, assetWidget });

export { watchAssetImageData as dashboardSagas } from './assetImageData/saga';
