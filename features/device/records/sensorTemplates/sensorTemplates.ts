// What an optional sensor of a device is set to when it is switched on for the first time.
import { due, recordOf, text } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import type { SensorConfigurationEntry } from '@/core/records/profile';
import { sensorSettingsShape } from '@/core/records/shapes';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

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

interface SensorTemplateRequest {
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
const Actions = GetDeviceSensorTemplateActions;

export const GetDeviceSensorTemplateActionTypes = {
  GET_DEVICE_SENSOR_TEMPLATE_PROGRESS: Actions.getDeviceSensorTemplate.type,
  GET_DEVICE_SENSOR_TEMPLATE_SUCCESS: Actions.getDeviceSensorTemplateSuccess.type,
  GET_DEVICE_SENSOR_TEMPLATE_FAILURE: Actions.getDeviceSensorTemplateFailure.type,
  GET_DEVICE_SENSOR_TEMPLATE_RESET_STATE: Actions.resetGetDeviceSensorTemplateState.type,
} as const;

const shape = { port: due(text, ''), default_sensor_module: sensorSettingsShape };

/** Also for workflows that can't go on without it. */
export const getSensorTemplate = async (request: SensorTemplateRequest): Promise<SensorTemplate> => {
  const { slug, deviceId, templateId, sensorName } = request;
  const query = `device_id=${deviceId}&sensor_module_name=${encodeURIComponent(sensorName)}`;
  const answer = await httpGet(`orgs/${slug}/device_sensor_templates/type/${templateId}?${query}`);
  const { port, default_sensor_module: config } = recordOf<{
    port: string;
    default_sensor_module: SensorTemplate['config'];
  }>(answer, shape);
  return { port, config };
};

const templates = question({
  asks: Actions.getDeviceSensorTemplate,
  answers: Actions.getDeviceSensorTemplateSuccess,
  fails: madeBy(Actions.getDeviceSensorTemplateFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.getDeviceSensorTemplateFailure(failureText(error, 'fetching the device sensor template')),
  ),
  forgets: Actions.resetGetDeviceSensorTemplateState,
  about: ({ payload: { templateId, sensorName } }) => `${templateId} ${sensorName}`,
  send: ({ payload }) => getSensorTemplate(payload),
  spinner: () => Actions.getDeviceSensorTemplate.type,
});

export const watchGetDeviceSensorTemplateSaga = templates.watch;
