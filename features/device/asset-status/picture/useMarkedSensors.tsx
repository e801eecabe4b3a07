// Which sensors the picture of a machine marks, and what a long press on a marker tells of one.
import { useMemo } from 'react';
import { DIALOG_ASSET_IMAGE_STATUS, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { AssetAlarm } from '@/features/device/asset-status/alarmData/alarmData';
import { type DeviceNode, selectAssetList } from '@/features/device/assets/public';
import { alarmTextsOf } from './alarmTexts';
import { DeviceInfoAlarmDialog } from './DeviceInfoAlarmDialog';
import { findMarkedDevice, type MarkerPlace } from './markers';

interface MarkedSensor extends Pick<MarkerPlace, 'left' | 'top'> {
  device: DeviceNode;
}

const noPlaces: readonly MarkerPlace[] = [];

export const useMarkedSensors = (
  path: string,
  places: readonly MarkerPlace[] = noPlaces,
  alarms?: readonly AssetAlarm[],
) => {
  const dispatch = useAppDispatch();
  const assets = useAppSelector(selectAssetList);
  // Only nodes whose path equals the machine's are kept, not those of groups below it. The lookups
  // for drawing and for the long press both search this list.
  const devices = useMemo(() => assets.filter(node => node.fq_dg_path === path), [assets, path]);
  // A place whose sensor isn't in the list, or is really a group, yields an empty array and so
  // vanishes without leaving a gap.
  const sensors = places.flatMap(({ sensor_id, left, top }): MarkedSensor[] => {
    const device = findMarkedDevice(devices, sensor_id);
    return device ? [{ device, left, top }] : [];
  });
  const tellStatus = (sensorId: number) => {
    // The sensor is looked up again by its id; if the list no longer has it, no dialog opens.
    const device = findMarkedDevice(devices, sensorId);
    if (!device) return;
    // The texts are worked out at the press, from the alarms known then.
    const content = <DeviceInfoAlarmDialog selectedDevice={device} {...alarmTextsOf(device, alarms)} />;
    dispatch(showDialog({ id: DIALOG_ASSET_IMAGE_STATUS, isDismissible: true, customComponentJSXElement: content }));
  };
  return { sensors, tellStatus };
};
