// What installers are told when a sensor can't be set up.
export const factoryResetDevice =
  'Try again after factory resetting the sensor. To factory reset the sensor, long-press the install button until the RED LED becomes SOLID RED.';

export const issuePersistContactSupport =
  'If the issue persists, please contact the support team for further assistance.';

export const deviceBusyError =
  'The device is busy in Provisioning, Please try again after 10 mins. Or you may try again after factory resetting the sensor. To factory reset the sensor, long-press the install button until the RED LED becomes SOLID RED; by doing so, the current provisioning process will be terminated.';
