// The little of the app's state that kit components read: who is signed in, where, and what the app says just now.
import { combineReducers, legacy_createStore } from 'redux';
import { DialogReducer } from '@/core/feedback/dialogs';
import { progressBarReducer } from '@/core/feedback/progress';
import { ToastReducer } from '@/core/feedback/toasts';

const features = {
  userSelf: {
    status: 'SUCCESS',
    self: { first_name: 'Ada', last_name: 'Admin', email: 'super@staff.test', role: { name: 'Super Admin' } },
  },
  organisations: { orgSelector: { selectedOrg: null }, subOrgList: { status: 'INIT', subOrgList: [] } },
  orgSettings: { getFeatureConfig: { status: 'INIT' } },
};

const framework = combineReducers({ progressBar: progressBarReducer, toasts: ToastReducer, dialog: DialogReducer });

export const sampleStore = legacy_createStore(combineReducers({ features: () => features, framework }));
