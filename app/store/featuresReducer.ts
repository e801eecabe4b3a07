// One slice a feature.
import { combineReducers } from 'redux';
import { deleteFCMTokenReducer, fcmTokenReducer } from '@/core/channels/store';
import { activityLogsReducer } from '@/features/activity-logs/store';
import { alarmNotesReducer, alarms } from '@/features/alarms/store';
import {
  acceptInviteScreen,
  ConfigReducer,
  forgotPasswordSubmitReducer,
  loginReducer,
  provider,
  registerReducer,
  verficationEmailReducer,
  verificationReducer,
} from '@/features/auth/store';
import { dashboard } from '@/features/dashboard/store';
import { genAIChatReducer } from '@/features/gen-ai-bot/store';
import {
  alertBillingUpdate,
  getFeatureConfigReducer,
  inviteUser,
  org,
  orphanGroupList,
  rolesList,
  userGroupList,
  usersList,
} from '@/features/org-settings/store';
import {
  orgCreate,
  orgList,
  orgSelector,
  subOrgCreate,
  subOrgListReducer,
  userSelf,
} from '@/features/organisation/store';
import { vaControllerReducer } from '@/features/workflow/va/store';
import { offlineDataUploadHandlerReducer } from '@/features/device/field-capture/store';
import { devicesReducer } from './devicesReducer';

export const featuresReducer = combineReducers({
  devices: devicesReducer,
  auth: combineReducers({
    login: loginReducer,
    signup: registerReducer,
    configure: ConfigReducer,
    verification: verificationReducer,
    fcmToken: fcmTokenReducer,
    deleteFCMToken: deleteFCMTokenReducer,
    provider,
    acceptInviteScreen,
    forgotPasswordSubmit: forgotPasswordSubmitReducer,
  }),
  organisations: combineReducers({ orgCreate, orgList, subOrgList: subOrgListReducer, subOrgCreate, orgSelector }),
  userSelf,
  orgSettings: combineReducers({
    org,
    users: combineReducers({ usersList, rolesList, alertBillingUpdate, inviteUser, userGroupList }),
    orphanGroupList,
    getFeatureConfig: getFeatureConfigReducer,
  }),
  verificationEmail: verficationEmailReducer,
  dashboard,
  alarms,
  alarmNotes: alarmNotesReducer,
  activityLogsReducer,
  offlineDataUploadHandler: offlineDataUploadHandlerReducer,
  workflow: combineReducers({ va: vaControllerReducer }),
  genAIChat: genAIChatReducer,
});
