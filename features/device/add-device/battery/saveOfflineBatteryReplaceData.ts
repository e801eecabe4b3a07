// Notes that a sensor got a new battery, once the installer has seen which sensor it is.
import type { Dispatch } from 'redux';
import { DIALOG_BATTERY_REPLACE_CONFIRM, showDialog } from '@/core/feedback/dialogs';
import { isPassing } from '@/core/api/failures';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { getDeviceDetails } from '@/features/device/records/public';
import { getBatteryStatus } from '@/features/device/field-capture/public';
import { bindAccount } from '@/framework/offline/account';
import { insertBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { ValidationProgressState } from '../offlineInfo/types';

interface Sensor {
  deviceId: number;
  serialNumber: string;
}

interface Question {
  title: string;
  message: string;
  /** There is nothing to decide: the dialog only informs and has a single button. */
  isNotice?: boolean;
}

const question = 'Are you sure you want to log battery replacement for the sensor with the details shown below? \n\n';

const offlineQuestion = (deviceId: number, orgName: string): Question => ({
  title: 'Confirm battery replacement',
  message: `${question}Sensor ID: ${deviceId}\nOrganizationName: ${orgName}`,
});

/** A unit that was taken off its machine still tells the id of the sensor that another one serves now. */
const strangersBattery = 'The cloud knows this sensor by another unit, so the new battery is not logged. \n\n';

const onlineQuestion = async ({ deviceId, serialNumber }: Sensor, slug: string, orgName: string): Promise<Question> => {
  const { name, serial_number: unit } = await getDeviceDetails({ slug, deviceId });
  const sensor = `Sensor name: ${name || '--'}\nSensor ID: ${deviceId}\n`;
  if (unit && unit !== serialNumber) {
    const message = `${strangersBattery}${sensor}Organization Name: ${orgName}`;
    return { title: 'Unit was replaced', message, isNotice: true };
  }
  const [status] = await getBatteryStatus(slug, deviceId);
  if (status) {
    const level = `Current battery level: ${status.batt_remaining} %`;
    const message = `${question}${sensor}Organization Name: ${orgName}\n${level}`;
    return { title: 'Confirm battery replacement', message };
  }
  VTBugsnag.notify('User is trying to log battery replacement for a device whose battery has already been replaced!');
  const known = "This sensor's battery has already been logged for replacement. \n\n";
  const message = `${known}${sensor}OrganizationName: ${orgName}`;
  return { title: 'Battery already logged for replacement', message, isNotice: true };
};

/** A weak network may pass for a good one and the cloud may be busy, but the new battery is to be noted all the same. */
const questionFor = (sensor: Sensor, slug: string, orgName: string) =>
  onlineQuestion(sensor, slug, orgName).catch((error: unknown) => {
    if (isPassing(error)) return offlineQuestion(sensor.deviceId, orgName);
    throw error;
  });

const ask = (dispatch: Dispatch<StoreAction>, { title, message, isNotice }: Question) =>
  new Promise<boolean>(resolve => {
    const answer = (text: string, isYes: boolean) => ({ text, onPress: () => resolve(isYes) });
    const buttons = isNotice ? [answer('Ok', false)] : [answer('Yes', true), answer('No', false)];
    dispatch(showDialog({ id: DIALOG_BATTERY_REPLACE_CONFIRM, isDismissible: false, title, message, buttons }));
  });

/** Answers whether it was noted; a note that can't be kept is a failure, not a success. */
export const saveOfflineBatteryReplaceData = async (
  sensor: Sensor,
  slug: string,
  orgName: string,
  isOffline: boolean,
  setState: (state: ValidationProgressState) => void,
  dispatch: Dispatch<StoreAction>,
): Promise<boolean> => {
  const { deviceId } = sensor;
  const asOwner = bindAccount();
  setState(ValidationProgressState.IN_PROGRESS);
  const asked = isOffline ? offlineQuestion(deviceId, orgName) : await questionFor(sensor, slug, orgName);
  if (!(await ask(dispatch, asked))) return false;
  setState(ValidationProgressState.SAVING);
  await asOwner(() => insertBatteryReplacementDevice(deviceId, slug));
  return true;
};
