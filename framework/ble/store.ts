// What the store root takes from here: update functions and watchers.
export { bleFrameworkReducer } from './master/reducer';
export { bleFrameworkRootSaga } from './master/saga';
