import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import {
  GetDeviceSensorTemplateActions as Actions,
  SensorTemplateIdTypes as Ids,
  SensorTemplateNameTypes as Names,
} from '@/features/device/records/public';

const templates = [
  [Ids.AIRBORNE_ID, Names.AIRBORNE],
  [Ids.STRUCTUREBORNE_ID, Names.STRUCTUREBORNE],
  [Ids.ENV_TEMPERATURE_ID, Names.ENV_TEMPERATURE_ID],
  [Ids.SURFACE_TEMPERATURE_ID, Names.SURFACE_TEMPERATURE],
  [Ids.HUMIDITY_ID, Names.HUMIDITY],
] as const;

/** What this device's optional sensors start with; those of the device before are forgotten. */
export const useSensorTemplates = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  useEffect(() => {
    if (!slug) return;
    dispatch(Actions.resetGetDeviceSensorTemplateState());
    for (const [templateId, sensorName] of templates)
      dispatch(Actions.getDeviceSensorTemplate({ slug, deviceId, templateId, sensorName }));
  }, [dispatch, slug, deviceId]);
};
