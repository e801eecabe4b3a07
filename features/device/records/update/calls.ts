// Which requests a change of a sensor's settings takes, in the order in which they are sent.
import { httpPatch, httpPut } from '@/core/http';
import type { DeviceSettingsUpdateRequest } from './actions';

type Call = () => Promise<unknown>;

const profileChanges = (request: DeviceSettingsUpdateRequest): object[] => {
  const { cloud_update_interval_bat_fe: battery, cloud_update_interval_pwr_fe: power } = request;
  const single = (['operating_hours', 'cloud_update_interval', 'sim_config'] as const).filter(key => request[key]);
  return [
    ...(battery && power ? [{ cloud_update_interval_bat_fe: battery, cloud_update_interval_pwr_fe: power }] : []),
    ...single.map(key => ({ [key]: request[key] })),
  ];
};

export const callsFor = (request: DeviceSettingsUpdateRequest): Call[] => {
  const { slug, id, deviceName, description, location } = request;
  const device = `orgs/${slug}/devices/${id}`;
  return [
    ...(deviceName || description ? [() => httpPut(device, { name: deviceName, description })] : []),
    ...(location ? [() => httpPut(device, { location })] : []),
    ...profileChanges(request).map(change => () => httpPatch(`orgs/${slug}/device_profiles/${id}`, change)),
  ];
};
