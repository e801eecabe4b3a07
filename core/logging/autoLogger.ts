// Logs to file for the length of a field operation, and sends the log along when the operation fails.
import { call, takeLatest } from 'typed-redux-saga';
import { keyAutoLogToFileEnabled, keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { keyValue } from '@/core/phone/keyValue';
import { action } from '@/core/sagas/operation';
import { VTBugsnag } from './bugsnag';
import { describeError } from './describeError';
import { deleteAllLogFiles } from './logger';
import { uploadLogFileToS3 } from './loggerUpload';

/** What failed; begins the name of the uploaded log. */
export const AutoLogPurpose = { Provisioning: 'prov_', ModemOTA: 'modem_ota_' } as const;
/**
 * The values double as the type, so a purpose is at once the prefix of the uploaded file name and
 * the key into contexts.
 */
export type AutoLogPurpose = (typeof AutoLogPurpose)[keyof typeof AutoLogPurpose];

export const AutoLoggerActions = {
  startAutoLogger: action('FRAMEWORK/AUTO_LOGGER/START'),
  submitAutoLoggedFile: action('FRAMEWORK/AUTO_LOGGER/SUBMIT', (purpose: AutoLogPurpose, reportID: string) => ({
    purpose,
    reportID,
  })),
  resetAutoLogger: action('FRAMEWORK/AUTO_LOGGER/RESET'),
};

export const START_AUTO_LOGGER = AutoLoggerActions.startAutoLogger.type;
export const SUBMIT_AUTO_LOGGER = AutoLoggerActions.submitAutoLoggedFile.type;
export const RESET_AUTO_LOGGER = AutoLoggerActions.resetAutoLogger.type;

const contexts: Record<AutoLogPurpose, string> = { prov_: 'Provisioning failure', modem_ota_: 'Modem OTA failure' };

const supportSection = 'Support contact details';

function* start() {
  // The logger reads this switch anew for every line, so file logging begins with the next line
  // logged and needs no restart.
  sessionStore.setItem(keyAutoLogToFileEnabled, true);
  console.info('Started auto logger');
}

/**
 * No try is needed around the upload: uploadLogFileToS3 turns its failures into isSuccess false,
 * and then no note is sent from here.
 */
function* submit({ purpose, reportID }: ReturnType<typeof AutoLoggerActions.submitAutoLoggedFile>) {
  const { isSuccess, uploadedLogFileName } = yield* call(uploadLogFileToS3, purpose);
  if (!isSuccess) return;
  if (contexts[purpose]) VTBugsnag.setContext(contexts[purpose]);
  // The section rides on this one note, which tells support where the log of a report lies.
  VTBugsnag.addMetadata(supportSection, { report_id: reportID });
  VTBugsnag.notify(`Submitted auto logs to S3 | File name = ${uploadedLogFileName}`);
  VTBugsnag.clearMetadata(supportSection);
}

/**
 * The manual switch is read from keyValue, where it is the text 'true', not the boolean of the
 * session store. When it is on, both the automatic switch and the files stay as they are.
 */
function* reset() {
  try {
    const manualSwitch = yield* call(() => keyValue.getItem(keyLogToFileEnabled));
    if (manualSwitch === 'true') return;
    // The switch goes off before the files go, because deleteAllLogFiles logs a line of its own
    // when done. With the switch still on, that line would begin a new file.
    sessionStore.setItem(keyAutoLogToFileEnabled, false);
    yield* call(deleteAllLogFiles);
  } catch (error) {
    VTBugsnag.notify(`Error in reading value of LOG_TO_FILE_ENABLED key: ${JSON.stringify(describeError(error))}`);
  }
}

/**
 * Each action type has its own takeLatest: a second submit cancels the saga of the first, but a
 * reset does not cancel a submit.
 */
export function* watchAutoLoggerSaga() {
  yield* takeLatest(START_AUTO_LOGGER, start);
  yield* takeLatest(SUBMIT_AUTO_LOGGER, submit);
  yield* takeLatest(RESET_AUTO_LOGGER, reset);
}
