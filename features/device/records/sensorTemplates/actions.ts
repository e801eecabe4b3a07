// What an optional sensor of a device is set to when it is switched on for the first time.
import type { SensorConfigurationEntry } from '@/core/records/profile';
import { action } from '@/core/sagas/operation';

/** Both temperature sensors share one template; the name tells which of them is meant. */
export const SensorTemplateIdTypes = {
  STRUCTUREBORNE_ID: 'sns_mic_struct_borne',
  AIRBORNE_ID: 'sns_mic_airborne',
  HUMIDITY_ID: 'sns_humidity',
  SURFACE_TEMPERATURE_ID: 'sns_temperature',
  ENV_TEMPERATURE_ID: 'sns_temperature',
} as const;

export const SensorTemplateNameTypes = {
  STRUCTUREBORNE: 'Structure borne',
  AIRBORNE: 'Airborne',
  HUMIDITY: 'Humidity',
  SURFACE_TEMPERATURE: 'Surface Temperature',
  ENV_TEMPERATURE_ID: 'Environment Temperature',
} as const;

export type SensorTemplate = SensorConfigurationEntry;

export interface SensorTemplateRequest {
  slug: string;
  deviceId: number | string;
  templateId: string;
  sensorName: string;
}

const area = 'FEATURES/DEVICE/DEVICE-PROFILE/DEVICE_SENSOR_TEMPLATE';

export const GetDeviceSensorTemplateActions = {
  getDeviceSensorTemplate: action(`${area}/GET_DEVICE_SENSOR_TEMPLATE_PROGRESS`, (payload: SensorTemplateRequest) => ({
    payload,
  })),
  getDeviceSensorTemplateSuccess: action(`${area}/GET_DEVICE_SENSOR_TEMPLATE_SUCCESS`, (payload: SensorTemplate) => ({
    payload,
  })),
  getDeviceSensorTemplateFailure: action(`${area}/GET_DEVICE_SENSOR_TEMPLATE_FAILURE`, (error: string) => ({ error })),
  resetGetDeviceSensorTemplateState: action(`${area}/GET_DEVICE_SENSOR_TEMPLATE_RESET_STATE`),
};

export const GetDeviceSensorTemplateActionTypes = {
  GET_DEVICE_SENSOR_TEMPLATE_PROGRESS: GetDeviceSensorTemplateActions.getDeviceSensorTemplate.type,
  GET_DEVICE_SENSOR_TEMPLATE_SUCCESS: GetDeviceSensorTemplateActions.getDeviceSensorTemplateSuccess.type,
  GET_DEVICE_SENSOR_TEMPLATE_FAILURE: GetDeviceSensorTemplateActions.getDeviceSensorTemplateFailure.type,
  GET_DEVICE_SENSOR_TEMPLATE_RESET_STATE: GetDeviceSensorTemplateActions.resetGetDeviceSensorTemplateState.type,
} as const;
