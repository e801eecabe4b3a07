// Sends the log to the support team: into the cloud's log bucket or by mail.
import { settings } from '@/core/config/settings';
import { uploadLog } from '@/core/identity/logBucket';
import { files } from '@/core/phone/files';
import { composeMail } from '@/core/phone/mail';
import { VTBugsnag } from './bugsnag';
import { describeError } from './describeError';
import { debug, error, getLogFilePath, info } from './logger';
import { flushLogFiles, listLogFiles } from './loggerFiles';
import { logSpecifications } from './loggerHeader';

interface LogUpload {
  isSuccess: boolean;
  /** absent when the upload didn't get as far as a name */
  uploadedLogFileName?: string;
}

/**
 * Stringifying a plain Error directly would give "{}", as its message is not enumerable.
 */
const asJson = (failure: unknown): string => JSON.stringify(describeError(failure));

/**
 * A refused upload becomes false rather than an exception, so the caller can still return the name
 * that was tried.
 */
const put = async (name: string, path: string): Promise<boolean> => {
  try {
    await uploadLog(name, await files.readText(path));
    info('Logs Uploaded to S3 Bucket');
    return true;
  } catch (failure) {
    error(`Logs Upload error: ${asJson(failure)}`);
    return false;
  }
};

/** Never rejects. */
export async function uploadLogFileToS3(prefix = ''): Promise<LogUpload> {
  try {
    const path = await getLogFilePath();
    // An empty path means there is no log file. Leaving here also skips the header and its wait.
    if (!path) {
      VTBugsnag.notify('No logs file found in app storage!');
      return { isSuccess: false };
    }
    const { email, envName } = await logSpecifications();
    // The header lines must be in the file before put reads it.
    await flushLogFiles();
    debug(`Log file size = ${await files.size(path)} Bytes`);
    const uploadedLogFileName = `${prefix}${envName}_${email}_${Math.round(Date.now() / 1000)}.log`;
    return { isSuccess: await put(uploadedLogFileName, path), uploadedLogFileName };
  } catch (failure) {
    VTBugsnag.notify(`Error in Processing and Uploading Logs file to S3: ${asJson(failure)}`);
    return { isSuccess: false };
  }
}

/**
 * Attaches every kept log file, not just the newest as the upload does. The header is logged
 * first, and listLogFiles flushes it to disk before returning the paths. Nothing is caught here,
 * so a failing composer reaches the caller.
 */
export async function sendLogsViaMail(): Promise<void> {
  await logSpecifications();
  await composeMail({
    recipients: [settings.LOG_MAIL_ADDRESS],
    subject: '<Issue title here>',
    body: '<Add issue description here along with the steps to reproduce>',
    attachments: await listLogFiles(),
  });
}
