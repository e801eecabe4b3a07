// Every watcher of the app.
import { watchAutoLoggerSaga, watchContactSupportSaga } from '@/core/logging/store';
import { watchToastActionForHaptics } from '@/core/feedback/toastHaptics';
import { watchWebsocketSaga } from '@/app/messages/store';
import { watchActivityLogsSagas } from '@/features/activity-logs/store';
import { watchAlarmNotesSaga, watchAlarmsSaga } from '@/features/alarms/store';
import { watchUniversalLinkingSaga, watchVerificationEmailSaga } from '@/features/auth/store';
import { dashboardSagas } from '@/features/dashboard/store';
import { getExportDeviceDataWatchingSagas } from '@/features/device/device-data/store';
import { watchGenAIBotSaga } from '@/features/gen-ai-bot/store';
import { watchUserSelfSaga, watchUserUpdateSaga } from '@/features/organisation/store';
import { vaControllerRootSaga } from '@/features/workflow/va/store';
import { offlineDataUploadHandlerRootSaga } from '@/features/device/field-capture/store';
import { authSagas, watchOrganisationSaga, watchOrgSettingsSaga } from './accountWatchers';
import { watchDeviceSaga } from './deviceWatchers';
import { sideBySide } from './sideBySide';

export const featuresSaga = sideBySide(
  watchDeviceSaga,
  authSagas,
  watchOrganisationSaga,
  watchUserSelfSaga,
  watchUserUpdateSaga,
  watchOrgSettingsSaga,
  getExportDeviceDataWatchingSagas,
  watchActivityLogsSagas,
  watchVerificationEmailSaga,
  dashboardSagas,
  watchAlarmsSaga,
  watchAlarmNotesSaga,
  watchUniversalLinkingSaga,
  watchAutoLoggerSaga,
  watchContactSupportSaga,
  offlineDataUploadHandlerRootSaga,
  watchWebsocketSaga,
  vaControllerRootSaga,
  watchToastActionForHaptics,
  watchGenAIBotSaga,
);
