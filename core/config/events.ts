// Events between screens that no store record stands for. An event that one feature keeps to itself is declared there.
import type { SensorOrientation } from '@/core/records/orientation';

declare const carries: unique symbol;
/** The event's name, which knows what the event carries. */
type AppEvent<P = void> = string & { readonly [carries]: (payload: P) => void };

export const appEvent = <P = void>(name: `event.${string}`) => name as unknown as AppEvent<P>;

/** Where the sign-in page should have led back to. */
interface AuthPageEnd {
  redirectUrl: string;
}

export const eventHideNoInternetOverlay = appEvent('event.hideNoInternetOverlay');
export const eventDisableOfflineModeOverlay = appEvent<boolean>('event.disableOfflineModeOverlay');
export const eventInAppBrowserCancelled = appEvent<AuthPageEnd>('event.inAppBrowserCancelled');
export const eventWebBrowserNoMatchingActivity = appEvent<AuthPageEnd>('event.webBrowserNoMatchingActivity');
export const eventAssetsOptionInSidebarPressed = appEvent('event.assetsOptionInSidebarPressed');
/** The user pool knows the session no more: its user has been signed out elsewhere. */
export const eventSessionEnded = appEvent('event.sessionEnded');
export const eventWebsocketsRestarted = appEvent('event.websocketsRestarted');
export const eventSlidingWindowConfig = appEvent<{ isEnabled: boolean; count: number }>('event.slidingWindowConfig');
/** Carries the ids that were ticked for the waterfall at this place of its dashboard. */
export const eventDashboardWaterfallEventIdsUpdate = (chartOptionIndex: number) =>
  appEvent<readonly string[]>(`event.dashboardWaterfallEventIdsUpdate-${chartOptionIndex}`);
/** The screen that chooses an orientation serves several others: settings that are open below take only their own. */
export const eventDeviceOrientationUpdate = appEvent<SensorOrientation & { isOfSettings?: boolean }>(
  'event.deviceOrientationUpdate',
);

// Exchanged by the polling of a live value, its chart and the warning before the polling ends.
export const eventStopPolling = appEvent('event.stopPolling');
export const eventPollingStopped = appEvent('event.pollingStopped');
export const eventExtendPollingTimeout = appEvent('event.extendPollingTimeout');
export const eventPollingTimeoutWarn = appEvent('event.pollingTimeoutWarn');
export const eventRestartPolling = appEvent('event.restartPolling');
export const eventPollingAllowRetry = appEvent('event.pollingAllowRetry');

type Handler = (payload: never) => void;

// The lists are replaced, never changed: a handler may add or remove others while an event runs.
const handlers = new Map<string, readonly Handler[]>();

export const nativeEventEmitter = {
  emit<P>(event: AppEvent<P>, ...[payload]: [P] extends [void] ? [] : [payload: P]): void {
    for (const handler of handlers.get(event) ?? []) handler(payload as never);
  },
  addListener<P>(event: AppEvent<P>, handler: (payload: P) => void): void {
    handlers.set(event, [...(handlers.get(event) ?? []), handler]);
  },
  removeListener<P>(event: AppEvent<P>, handler: (payload: P) => void): void {
    handlers.set(
      event,
      (handlers.get(event) ?? []).filter(other => other !== handler),
    );
  },
  /** Drops every handler of the event, also those that other screens registered. */
  removeAllListeners(event: AppEvent<never>): void {
    handlers.delete(event);
  },
};
