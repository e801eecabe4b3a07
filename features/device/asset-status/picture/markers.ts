// Where the picture of a machine shows which sensor.
import { isRecord } from '@/core/utils/records';
import type { AssetListNode, DeviceNode } from '@/features/device/assets/public';

/** As the marker file has it, in per cent of the picture. */
export interface MarkerPlace {
  sensor_id: unknown;
  left: number;
  top: number;
}

/** Labels and the like stand among the markers; only entries of sensors are of use. */
export const readMarkerPlaces = (file: unknown): MarkerPlace[] => {
  if (!isRecord(file) || !Array.isArray(file.markers)) throw new Error('The marker file has no markers');
  return file.markers.filter((entry): entry is MarkerPlace => isRecord(entry) && 'sensor_id' in entry);
};

export const findMarkedDevice = (assetsOfGroup: readonly AssetListNode[], sensorId: unknown): DeviceNode | undefined =>
  assetsOfGroup.find((node): node is DeviceNode => !node.is_group && node.id === sensorId);
