// The first lines of a log that leaves the phone: which phone, which app, which user.
import { waitms } from '@/core/api/waitms';
import { appManifest } from '@/core/config/manifest';
import { getCurrentSession } from '@/core/identity/session';
import { readDeviceDetails } from '@/core/phone/device';
import { getEnvName } from '@/core/utils/urls';
import { VTBugsnag } from './bugsnag';
import { describeError } from './describeError';
import { info } from './logger';

/** The lines reach the file a moment after they are logged. */
const writtenAfterMs = 1000;

/**
 * A missing session is no failure here: undefined leads to a header that says "User not logged
 * in".
 */
const readClaims = async (): Promise<Record<string, unknown> | undefined> => {
  try {
    // The nonce is taken out, and the other claims go into the header.
    const { nonce: _nonce, ...claims } = (await getCurrentSession()).idToken.payload as Record<string, unknown>;
    return claims;
  } catch {
    info('Not attaching user info: user might not be logged in!');
    return undefined;
  }
};

const headerLines = async (envName: string, claims: Record<string, unknown> | undefined): Promise<string[]> => {
  const device = await readDeviceDetails();
  return [
    '----------------- Specifications -----------------',
    `Env: \t\t\t\t${envName}`,
    `App Version: \t\t\t${appManifest.version}`,
    `Phone Battery level: \t\t${device.batteryLevel}`,
    `Phone Name: \t\t\t${device.phoneName}`,
    `DeviceInfo: \t\t\t${device.device}`,
    `Is Location Enabled: \t\t${device.isLocationEnabled}`,
    `Model: \t\t\t${device.model}`,
    `System Version: \t\t${device.systemVersion}`,
    `Readable App Version: \t${device.readableVersion}`,
    `Device id: \t\t\t${device.deviceId} `,
    `User info: \t\t\t${claims ? JSON.stringify(claims) : 'User not logged in'}`,
    '-'.repeat(50),
  ];
};

/**
 * Writes the header as ordinary log lines and hands back the two values from which the upload
 * builds its file name. If the device details can't be read, the header is left out and a note is
 * sent, but the caller still gets its values.
 */
export async function logSpecifications(): Promise<{ email: string; envName: string }> {
  const claims = await readClaims();
  const envName = getEnvName();
  try {
    // Passed as a value behind '%s', a line keeps its own percent signs; as the message, something
    // like "%d" in a phone's name would count as a placeholder.
    for (const line of await headerLines(envName, claims)) info('%s', line);
    await waitms(writtenAfterMs);
  } catch (error) {
    VTBugsnag.notify(`Logger: User info error: ${JSON.stringify(describeError(error))}`);
  }
  // Without an email claim the text is empty, which leaves two underscores in a row in the
  // upload's name, as in "prov_dev__1797940801.log".
  return { email: typeof claims?.email === 'string' ? claims.email : '', envName };
}
