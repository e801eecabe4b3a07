import Bugsnag from '@bugsnag/react-native';
import { cleanCrashEvent } from './crashEvent';
import type { CrashReports } from './crashReports.types';

export type { CrashReports, CrashSeverity } from './crashReports.types';

export const crashReports: CrashReports = {
  // Key and address stand in the native project, whose part of the client starts before this program.
  start() {
    try {
      // The trail of calls, console lines and addresses would carry tokens and one-time codes.
      if (!Bugsnag.isStarted()) Bugsnag.start({ onBreadcrumb: () => false, onError: cleanCrashEvent });
    } catch (error) {
      console.warn('Crash reports are off:', error instanceof Error ? error.message : '');
    }
  },
  setContext: text => Bugsnag.isStarted() && Bugsnag.setContext(text),
  addMetadata: (section, values) => Bugsnag.isStarted() && Bugsnag.addMetadata(section, values),
  getMetadata: section =>
    Bugsnag.isStarted() ? (Bugsnag.getMetadata(section) as Record<string, unknown> | undefined) : undefined,
  clearMetadata: section => Bugsnag.isStarted() && Bugsnag.clearMetadata(section),
  send: (message, severity) => {
    if (!Bugsnag.isStarted()) return;
    Bugsnag.notify(new Error(message), event => {
      event.severity = severity;
    });
  },
};
