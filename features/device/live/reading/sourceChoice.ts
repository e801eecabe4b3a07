// Where the analysis of a live reading takes its data from.
import { VAMasterControllerActions, vaSensorListFilterer, VASource } from '@/features/workflow/va/public';
import type { LiveReadingRequest } from './actions';
import { LastLive2VAStepType } from './constants';

const { initVAMasterController } = VAMasterControllerActions;

interface SourceChoice {
  initVAMasterControllerAction?: ReturnType<typeof initVAMasterController>;
  lastLive2VAStepType: LastLive2VAStepType;
}

const onPhone = (source: VASource, slug?: string): SourceChoice => ({
  initVAMasterControllerAction: initVAMasterController(source, slug),
  lastLive2VAStepType: LastLive2VAStepType.FFMPEG_DECODE,
});

/** The cloud analyses only sensors of modelled machines. */
export const isAnalysedInCloud = ({ cachedDeviceList = [], deviceId }: LiveReadingRequest) =>
  cachedDeviceList.some(device => device.id === Number(deviceId) && vaSensorListFilterer(device));

/**
 * Decides where the analysis takes its data from. Without a start action while it isn't known to whom the sensor
 * belongs.
 */
export const handleInitVAMasterController = (request: LiveReadingRequest): SourceChoice => {
  const { isUserLoggedIn, isInternetAvailable, deviceSlug, provisionState, cachedDeviceList, isTestMode } = request;
  if (isTestMode) return onPhone(VASource.LIVE_KORVI_TEST_MODE);
  if (!isUserLoggedIn) return onPhone(VASource.LIVE_KORVI_USER_LOGGED_OUT);
  if (provisionState === 'unprovisioned') return onPhone(VASource.LIVE_UNPROVISIONED_KORVI);
  if (provisionState !== 'provisioned') return { lastLive2VAStepType: LastLive2VAStepType.FFMPEG_DECODE };
  if (!deviceSlug) return onPhone(VASource.LIVE_KORVI_SLUG_NOT_FOUND);
  if (!isInternetAvailable) return onPhone(VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, deviceSlug);
  return {
    initVAMasterControllerAction: isAnalysedInCloud(request)
      ? initVAMasterController(VASource.LIVE_PROVISIONED_KORVI_ONLINE_MODE, deviceSlug, cachedDeviceList)
      : initVAMasterController(VASource.LIVE_PROVISIONED_KORVI_OFFLINE_MODE, deviceSlug),
    // The readings are kept there in any case.
    lastLive2VAStepType: LastLive2VAStepType.DATA_INGESTION,
  };
};
