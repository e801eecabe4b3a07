// What the store root takes from here: update functions and watchers.
export { vaControllerRootSaga } from './rootSaga';
export { vaControllerReducer } from './slices';
