// What the app reports as a crash or a failure is shown instead of sent.
import { idle, phone } from '../engine';
import { modules } from '../modules';
import { complain, crash, tell } from '../wire';

const shownFrames = 12;
interface Frame {
  method: string;
  lineNumber?: number;
  columnNumber?: number;
}
interface Report {
  errors?: { errorClass: string; errorMessage: string; stacktrace?: Frame[] }[];
  /** Not told by the app itself. */
  unhandled?: boolean;
}
interface Exception {
  message: string;
  isFatal: boolean;
  stack?: { methodName: string; lineNumber: number; column: number }[];
  componentStack?: string;
}
const stackOf = (frames: Frame[]) =>
  frames
    .slice(0, shownFrames)
    .map(({ method, lineNumber, columnNumber }) => `\n    at ${method} (app:${lineNumber}:${columnNumber})`)
    .join('');

const reportException = ({ message, isFatal, stack = [], componentStack = '' }: Exception) => {
  const frames = stack.map(({ methodName, lineNumber, column }) => ({
    method: methodName,
    lineNumber,
    columnNumber: column,
  }));
  const text = message + stackOf(frames);
  if (isFatal) crash(text, componentStack);
  else complain('Error:', text, componentStack);
};
const dispatch = ({ errors = [], unhandled }: Report) => {
  for (const { errorClass, errorMessage, stacktrace = [] } of errors)
    tell(unhandled ? 'fault' : 'report', `Reported: ${errorClass}: ${errorMessage}${stackOf(stacktrace)}`);
  return true;
};

const nowhere = 'http://127.0.0.1:8090/';
const configuration = {
  apiKey: '0'.repeat(32),
  appType: phone.system,
  appVersion: phone.manifest.version,
  autoDetectErrors: true,
  autoTrackSessions: false,
  enabledBreadcrumbTypes: [],
  enabledErrorTypes: { anrs: false, ndkCrashes: false, unhandledExceptions: true, unhandledRejections: true },
  enabledReleaseStages: null,
  endpoints: { notify: nowhere, sessions: nowhere },
  maxBreadcrumbs: 0,
  releaseStage: 'production',
  user: { id: 'phone' },
  redactedKeys: [],
  metadata: {},
  featureFlags: [],
  persistUser: false,
  projectPackages: [],
  discardClasses: [],
  launchDurationMillis: 5000,
  maxEvents: 32,
};
const payload = {
  threads: [],
  breadcrumbs: [],
  app: { version: phone.manifest.version },
  device: { id: 'phone' },
  deviceMetadata: {},
  appMetadata: {},
};

modules.ExceptionsManager = { reportException };
modules.BugsnagReactNative = {
  configure: () => configuration,
  getPayloadInfo: () => payload,
  getPayloadInfoAsync: () => Promise.resolve(payload),
  dispatch,
  dispatchAsync: (report: Report) => Promise.resolve(dispatch(report)),
};
modules.BugsnagReactNativeEmitter = phone.isAndroid ? null : { addListener: idle, removeListeners: idle };
