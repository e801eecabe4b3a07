// What the store root takes from here: update functions and watchers.
import { combineReducers } from 'redux';
import {
  createDeviceGroup,
  deleteDeviceGroup,
  editDeviceGroup,
  moveDeviceToGroup,
  moveGroupToGroup,
} from './groupEdits';
import { mergedAssetListReducer as mergedAssetList } from './merged/reducer';

export const assetList = combineReducers({
  mergedAssetList,
  createDeviceGroup,
  editDeviceGroup,
  deleteDeviceGroup,
  moveDeviceToGroup,
  moveGroupToGroup,
});

export { deviceListRootSaga } from './saga';
