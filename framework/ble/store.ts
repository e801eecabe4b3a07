// What the store root takes from here: update functions and watchers.
import { idleWatcher } from '@/core/sagas/idleWatcher';

export { bleFrameworkReducer } from './master/reducer';

export const bleFrameworkRootSaga = idleWatcher;
