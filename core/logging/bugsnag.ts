// The only way to the crash-report service: notes say where the app was and in which organisation.
import { AppState } from 'react-native';
import { crashReports } from '@/core/phone/crashReports';
import { describeError } from './describeError';

const accountDetails = 'Account Details';

const NETWORK_FAILURE = 'Error: Network Error';

const loggable = (extras: readonly unknown[]) =>
  extras.map(extra => (typeof extra === 'object' && extra !== null ? describeError(extra) : extra));

const send = (message: string, severity: 'info' | 'warning') => {
  const slug = crashReports.getMetadata(accountDetails)?.slug;
  crashReports.send(`Slug: ${typeof slug === 'string' ? slug : 'N/A'} | ${message}`, severity);
};

export const VTBugsnag = {
  accountDetails,

  setContext(context: string): void {
    console.info(`Bugsnag context: ${context}`);
    crashReports.setContext(context);
  },

  addMetadata(section: string, values: Record<string, unknown>): void {
    crashReports.addMetadata(section, values);
  },

  clearMetadata(section: string): void {
    crashReports.clearMetadata(section);
  },

  /** Notes a caught failure. The extra values go to the log only. */
  notify(message: string, ...extras: unknown[]): void {
    const isActive = AppState.currentState === 'active';
    const prefixed = `${isActive ? 'FG' : 'BG'} | ${message}`;
    // A phone in the pocket loses its network all the time.
    if (!isActive && extras.includes(NETWORK_FAILURE)) {
      console.info(`Ignored error: ${prefixed}`, ...loggable(extras));
      return;
    }
    console.error(prefixed, ...loggable(extras));
    send(prefixed, isActive ? 'warning' : 'info');
  },

  notifyInfo(message: string, ...extras: unknown[]): void {
    console.info(message, ...loggable(extras));
    send(message, 'info');
  },
};
