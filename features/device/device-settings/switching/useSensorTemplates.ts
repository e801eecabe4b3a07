/*
 * Clears the loaded templates and requests one for each optional sensor, again whenever the device
 * or the slug changes.
 */
import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { GetDeviceSensorTemplateActions as Actions } from '@/features/device/records/public';
import { optionalSensors } from './templates';

/** What this device's optional sensors start with; those of the device before are forgotten. */
export const useSensorTemplates = (deviceId: number | string) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  useEffect(() => {
    if (!slug) return;
    // This has to come first: the reducer appends each answer and a lookup takes the first one of
    // a port, so an older template would win.
    dispatch(Actions.resetGetDeviceSensorTemplateState());
    for (const { templateId, sensorName } of optionalSensors)
      dispatch(Actions.getDeviceSensorTemplate({ slug, deviceId, templateId, sensorName }));
  }, [dispatch, slug, deviceId]);
};
