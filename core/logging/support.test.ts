/*
 * Runs the auto logger, the upload and the support mail through their public entries, with the
 * logger and its files taking part. Log bucket, session and mail composer are mocked, and spies on
 * crashReports show what support would see. The upload tests call the function directly under a
 * fake clock, while the others send actions to a saga and let time pass. Every test begins with
 * both switches off and the log folder removed, so whatever it finds there is its own.
 */
import { keyAutoLogToFileEnabled, keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { IdentityError } from '@/core/identity/identityError';
import * as logBucket from '@/core/identity/logBucket';
import * as session from '@/core/identity/session';
import { crashReports } from '@/core/phone/crashReports';
import { files } from '@/core/phone/files';
import { keyValue } from '@/core/phone/keyValue';
import * as mail from '@/core/phone/mail';
import { startWorkflow } from '@/test/workflow';
import { AutoLoggerActions, AutoLogPurpose, watchAutoLoggerSaga } from './autoLogger';
import { ContactSupportActions, watchContactSupportSaga } from './contactSupport';
import { info } from './logger';
import { uploadLogFileToS3 } from './loggerUpload';

// The automatic mock of uploadLog returns undefined, which the upload takes as success; a test
// that wants a refusal has to arrange it.
jest.mock('@/core/identity/logBucket');
jest.mock('@/core/identity/session');
jest.mock('@/core/phone/mail');

const upload = jest.mocked(logBucket.uploadLog);
const currentSession = jest.mocked(session.getCurrentSession);
const compose = jest.mocked(mail.composeMail);
const notes = jest.spyOn(crashReports, 'send');
const sections = jest.spyOn(crashReports, 'addMetadata');
const context = jest.spyOn(crashReports, 'setContext');

beforeEach(async () => {
  // Only the recorded calls are forgotten. The session is therefore stubbed again below, as one
  // test makes it reject.
  jest.clearAllMocks();
  sessionStore.clear();
  await keyValue.removeItem(keyLogToFileEnabled);
  await files.remove(files.folders.library);
  // The nonce is there to be missed: the expected header shows the email alone.
  currentSession.mockResolvedValue({ idToken: { payload: { email: 'admin@acme.test', nonce: 'n0nce' } } } as never);
  (globalThis as { navigator?: object }).navigator = { userAgent: 'Chrome/1', platform: 'x' };
});

describe('the upload', () => {
  const at = (time: string) => jest.useFakeTimers({ now: new Date(time) });
  // The upload is started without awaiting it, because under the fake clock its header wait would
  // never end. Advancing 2000 ms covers that one-second wait, and only then is the result awaited.
  const uploaded = async () => {
    const ending = uploadLogFileToS3('prov_');
    await jest.advanceTimersByTimeAsync(2000);
    return ending;
  };

  afterEach(() => jest.useRealTimers());

  it('sends header and lines under the name of environment, user and time after the header', async () => {
    // The header wait moves the clock from 11:59:59.600 to 12:00:00.600, which rounds up to
    // 1797940801. A name built before the header would end in 1797940800.
    at('2026-12-22T11:59:59.600Z');
    sessionStore.setItem(keyLogToFileEnabled, true);
    info('own line');
    expect(await uploaded()).toEqual({
      isSuccess: true,
      uploadedLogFileName: 'prov_dev_admin@acme.test_1797940801.log',
    });
    // The second argument of uploadLog is the file's text.
    const text = upload.mock.calls[0]![1];
    expect(text).toContain('own line');
    expect(text).toContain('Env: \t\t\t\tdev');
    expect(text).toContain('User info: \t\t\t{"email":"admin@acme.test"}');
  });

  it('goes on without a session and reports a refused log', async () => {
    at('2026-12-22T12:00:00Z');
    sessionStore.setItem(keyLogToFileEnabled, true);
    info('own line');
    currentSession.mockRejectedValue(new IdentityError('NotSignedIn', 'No current user'));
    // Refuses one upload only, so the later tests find the mock succeeding again.
    upload.mockRejectedValueOnce(new IdentityError('LogRefused', 'The log bucket answered 500'));
    const { isSuccess, uploadedLogFileName } = await uploaded();
    // The name comes back even though the upload failed. Its double underscore marks the place of
    // the absent email.
    expect([isSuccess, uploadedLogFileName]).toEqual([false, expect.stringMatching(/^prov_dev__\d+\.log$/)]);
  });

  // No clock is needed, since the function returns before the header and its wait.
  it('ends at once when there is no log', async () => {
    expect(await uploadLogFileToS3()).toEqual({ isSuccess: false });
    expect(notes.mock.calls[0]![0]).toContain('No logs file found in app storage!');
    expect(upload).not.toHaveBeenCalled();
  });
});

it('logs a field operation to file and cleans up behind it', async () => {
  const workflow = startWorkflow(watchAutoLoggerSaga);
  workflow.send(AutoLoggerActions.startAutoLogger());
  info('provisioning');
  // Long enough for the 100 ms during which loggerFiles gathers lines, so the file exists by now.
  await workflow.pass(200);
  expect(await files.list(files.folders.library)).toHaveLength(1);
  workflow.send(AutoLoggerActions.resetAutoLogger());
  await workflow.pass(200);
  expect(sessionStore.getItem(keyAutoLogToFileEnabled)).toBe(false);
  // An empty folder also proves the order within the reset: the line reporting the deletion did
  // not start a new file.
  expect(await files.list(files.folders.library)).toEqual([]);
});

it("leaves the user's own log alone", async () => {
  // Stored as text, the form with which the reset compares it.
  await keyValue.setItem(keyLogToFileEnabled, 'true');
  const workflow = startWorkflow(watchAutoLoggerSaga);
  workflow.send(AutoLoggerActions.startAutoLogger());
  info('provisioning');
  workflow.send(AutoLoggerActions.resetAutoLogger());
  await workflow.pass(200);
  // The reset returned before changing anything, so even the automatic switch is still on.
  expect(sessionStore.getItem(keyAutoLogToFileEnabled)).toBe(true);
  expect(await files.list(files.folders.library)).toHaveLength(1);
});

it('tells the crash service which log belongs to a failure', async () => {
  const workflow = startWorkflow(watchAutoLoggerSaga);
  workflow.send(AutoLoggerActions.startAutoLogger());
  info('provisioning');
  workflow.send(AutoLoggerActions.submitAutoLoggedFile(AutoLogPurpose.Provisioning, '17_acme'));
  // The header alone holds the upload for a second, so a shorter pass would end before the note.
  await workflow.pass(2000);
  expect(context).toHaveBeenCalledWith('Provisioning failure');
  // Checked on the call that adds the section, because submit clears it again right after the
  // note.
  expect(sections).toHaveBeenCalledWith('Support contact details', { report_id: '17_acme' });
  // The pattern is open at its start, since the slug and the app's state precede the message.
  expect(notes.mock.calls[0]![0]).toMatch(
    /Submitted auto logs to S3 \| File name = prov_dev_admin@acme\.test_\d+\.log$/,
  );
});

// Each row pairs the composer's answer with the title and message of the expected toast. An answer
// without an error, such as a sent mail, shows none; 'not_available' gets a fixed hint, and other
// errors are shown in their own words.
it.each([
  [{ event: 'sent' }, undefined],
  [
    { error: 'not_available' },
    ['Email sending failed', 'Verify if the Mail app is installed and configured with your email'],
  ],
  [{ error: 'no space' }, ['Email send failed', 'no space']],
])('opens a mail to support and shows what the composer answers: %p', async (answer, toast) => {
  compose.mockResolvedValue(answer);
  const workflow = startWorkflow(watchContactSupportSaga);
  workflow.send(
    ContactSupportActions.emailSupport({ reportID: '17_acme', orgName: 'Plant A', userLoginEmail: 'admin@acme.test' }),
  );
  const shown = (await workflow.actions()) as unknown as { notification: { title: string; message: string } }[];
  // Comparing the whole list also proves that no second toast was shown.
  expect(shown.map(({ notification }) => [notification.title, notification.message])).toEqual(toast ? [toast] : []);
  const { subject, body } = compose.mock.calls[0]![0];
  expect(subject).toBe('Plant A - Needs support');
  expect(body).toContain('\nMobile App Report ID: 17_acme\nSite Name: Plant A\nLogin Email: admin@acme.test\n');
});
