// Events between screens that no store record stands for.
export const eventHideNoInternetOverlay = 'event.hideNoInternetOverlay';
export const eventDisableOfflineModeOverlay = 'event.disableOfflineModeOverlay';
export const eventInAppBrowserCancelled = 'event.inAppBrowserCancelled';
export const eventWebBrowserNoMatchingActivity = 'event.webBrowserNoMatchingActivity';
export const eventAssetsOptionInSidebarPressed = 'event.assetsOptionInSidebarPressed';
export const eventMoveToGroupSelection = 'event.moveToGroupSelection';
/** The user pool knows the session no more: its user has been signed out elsewhere. */
export const eventSessionEnded = 'event.sessionEnded';
export const eventWebsocketsRestarted = 'event.websocketsRestarted';
export const eventSlidingWindowConfig = 'event.slidingWindowConfig';
export const eventUpdatePhotoFromGallery = 'event.updatePhotoFromGallery';
export const eventDashboardWaterfallEventIdsUpdate = 'event.dashboardWaterfallEventIdsUpdate';
/** Carries a `SensorOrientation`; the screen that chooses one serves several others. */
export const eventDeviceOrientationUpdate = 'event.deviceOrientationUpdate';

// Between the polling of a live value, its chart and the warning before it ends.
export const eventStopPolling = 'event.stopPolling';
export const eventPollingStopped = 'event.pollingStopped';
export const eventExtendPollingTimeout = 'event.extendPollingTimeout';
export const eventPollingTimeoutWarn = 'event.pollingTimeoutWarn';
export const eventOnSingleValueSensorData = 'event.onSingleValueSensorData';
export const eventRestartPolling = 'event.restartPolling';
export const eventPollingAllowRetry = 'event.pollingAllowRetry';

// A handler declares the payload it expects; `never` lets it do so without a cast.
type Handler = (payload: never) => void;

// The lists are replaced, never changed: a handler may add or remove others while an event runs.
const handlers = new Map<string, readonly Handler[]>();

export const nativeEventEmitter = {
  emit(name: string, payload?: unknown): void {
    for (const handler of handlers.get(name) ?? []) (handler as (payload: unknown) => void)(payload);
  },
  addListener(name: string, handler: Handler): void {
    handlers.set(name, [...(handlers.get(name) ?? []), handler]);
  },
  removeListener(name: string, handler: Handler): void {
    handlers.set(
      name,
      (handlers.get(name) ?? []).filter(other => other !== handler),
    );
  },
  /** Drops every handler of the name, also those that other screens registered. */
  removeAllListeners(name: string): void {
    handlers.delete(name);
  },
};
