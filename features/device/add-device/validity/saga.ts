import { call, put } from 'typed-redux-saga';
import { findGivenCode } from '../givenCode';
import { tellSensor } from '../messages/tellSensor';
import { step } from '../step';
import { type CheckDeviceValidityParams, DeviceValidityCheckerActions as actions } from './actions';
import { checkDeviceInfo } from './checkDeviceInfo';
import { deviceInfoRequest } from './devInfo';

const command = {
  name: 'sensor info',
  title: 'Sensor Info command failed',
  timeoutMessage: 'The device is busy, please try again after 10 minutes.',
};

/** Asks the sensor who it is, and returns that of one that may be set up. */
export const checkDeviceValidity = (params: CheckDeviceValidityParams) =>
  step({
    begins: actions.checkDeviceValidity(params),
    *work() {
      const reply = yield* tellSensor(deviceInfoRequest, command);
      if (reply.serial_no) yield* put(actions.sensorNamed(reply.serial_no));
      return checkDeviceInfo(reply, params, yield* call(findGivenCode, reply, params.softDeviceId));
    },
    succeeds: actions.deviceValidityCheckSuccess,
    fails: ({ title, message }) => actions.deviceValidityCheckFailure({ errorTitle: title, errorMessage: message }),
  });
