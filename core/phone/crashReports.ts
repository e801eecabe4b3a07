import Bugsnag from '@bugsnag/js';
import { settings } from '@/core/config/settings';
import { withoutSecrets } from '@/core/logging/secrets';
import { cleanCrashEvent } from './crashEvent';
import type { CrashReports } from './crashReports.types';

export type { CrashReports, CrashSeverity } from './crashReports.types';

const isUsable = (): boolean => typeof window !== 'undefined' && Bugsnag.isStarted();

export const crashReports: CrashReports = {
  start() {
    if (typeof window === 'undefined' || Bugsnag.isStarted() || !settings.CRASH_REPORT_KEY) return;
    const address = settings.CRASH_REPORT_URL;
    Bugsnag.start({
      apiKey: settings.CRASH_REPORT_KEY,
      ...(address && { endpoints: { notify: address, sessions: address } }),
      autoTrackSessions: false,
      // It would wrap every listener and timer of the page, and start one more timer at each call.
      trackInlineScripts: false,
      // The trail of calls, console lines and addresses would carry tokens and one-time codes.
      enabledBreadcrumbTypes: [],
      logger: null,
      onError: event => {
        cleanCrashEvent(event);
        event.request.url = event.request.url && withoutSecrets(event.request.url);
      },
    });
  },
  setContext: text => isUsable() && Bugsnag.setContext(text),
  addMetadata: (section, values) => isUsable() && Bugsnag.addMetadata(section, values),
  getMetadata: section =>
    isUsable() ? (Bugsnag.getMetadata(section) as Record<string, unknown> | undefined) : undefined,
  clearMetadata: section => isUsable() && Bugsnag.clearMetadata(section),
  send: (message, severity) => {
    if (!isUsable()) return;
    Bugsnag.notify(new Error(message), event => {
      event.severity = severity;
    });
  },
};
