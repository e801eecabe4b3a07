// Optional sensors, which a device may never have used, and what their first settings are asked for by.
import { SensorTypes } from '@/core/records/profile';
import { SensorTemplateIdTypes as Ids, SensorTemplateNameTypes as Names } from '@/features/device/records/public';

/**
 * One sensor that can be offered before the device has settings for it. `port` is the key that
 * useSwitchSensors looks up; `templateId` and `sensorName` go together into the template request.
 */
export interface OptionalSensor {
  port: string;
  title: string;
  templateId: string;
  sensorName: string;
}

/**
 * A port that isn't listed here gets no template request and is toggled directly by
 * useSwitchSensors. Ports have to be unique, as the lookup stops at the first match.
 */
export const optionalSensors: readonly OptionalSensor[] = [
  {
    port: SensorTypes.AIRBORNE_MICROPHONE,
    title: 'Airborne Microphone',
    templateId: Ids.AIRBORNE_ID,
    sensorName: Names.AIRBORNE,
  },
  {
    port: SensorTypes.STRUCTURE_BORNE_MICROPHONE,
    title: 'Structureborne Microphone',
    templateId: Ids.STRUCTUREBORNE_ID,
    sensorName: Names.STRUCTUREBORNE,
  },
  {
    port: SensorTypes.ENVIRONMENT_TEMPERATURE,
    title: 'Environment Temperature',
    templateId: Ids.ENV_TEMPERATURE_ID,
    sensorName: Names.ENV_TEMPERATURE_ID,
  },
  {
    port: SensorTypes.SURFACE_TEMPERATURE,
    title: 'Surface Temperature',
    templateId: Ids.SURFACE_TEMPERATURE_ID,
    sensorName: Names.SURFACE_TEMPERATURE,
  },
  { port: SensorTypes.HUMIDITY, title: 'Humidity', templateId: Ids.HUMIDITY_ID, sensorName: Names.HUMIDITY },
];
