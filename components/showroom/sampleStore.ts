// The little of the app's state that kit components read: who is signed in, and where.
import { legacy_createStore } from 'redux';

const state = {
  features: {
    userSelf: { status: 'SUCCESS', self: { first_name: 'Ada', last_name: 'Admin', email: 'super@staff.test', role: { name: 'Super Admin' } } },
    organisations: { orgSelector: { selectedOrg: null }, subOrgList: { status: 'INIT', subOrgList: [] } },
    orgSettings: { getFeatureConfig: { status: 'INIT' } },
  },
};

export const sampleStore = legacy_createStore(() => state);
