// What the store root takes from here: update functions and watchers.
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const watchAutoLoggerSaga = idleWatcher;
export const watchContactSupportSaga = idleWatcher;
