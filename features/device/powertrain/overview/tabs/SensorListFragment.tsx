import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { ListFooterDot } from '@/components/screen-state/ListFooters';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTView } from '@/components/kit/VTView/VTView';
import { hasSameItems } from '@/components/hooks/useChangeEffect';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { listOf } from '@/core/api/shape';
import { APIServices } from '@/core/api/services';
import { httpGet } from '@/core/api/verbs';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { letGoOfPull } from '@/core/utils/scroll';
import { SensorListAction } from '../sensorMenu/SensorListAction';
import { DeviceCardItem } from '@/features/device/asset-status/views';
import { MergedAssetListActions, selectAssetListStatus, selectCachedDevices } from '@/features/device/assets/public';
import { useSelectedDeviceIds } from '../selection/useSelectedPowertrain';
import { type BatteryRecord, type SensorRow, sensorsOf, withBatteries } from './sensorRows';
import { type AskAboutSensors, useSensorsQuery } from './useSensorsQuery';

const askForBatteries: AskAboutSensors<BatteryRecord[]> = async (slug, deviceIds) => {
  const path = `orgs/${slug}/battery_status?device_ids=${deviceIds.join(',')}`;
  return listOf(await httpGet(path, null, undefined, APIServices.DEVICE), {});
};

const read = new Set<string>(['SUCCESS', 'PARTIAL_READY']);

/** The same list until one of these very sensors changes: all others of the plant report too. */
const useSensors = (deviceIds: readonly number[]) => {
  const devices = useAppSelector(selectCachedDevices);
  const found = useMemo(() => sensorsOf(devices, deviceIds), [devices, deviceIds]);
  const [sensors, setSensors] = useState(found);
  if (hasSameItems(sensors, found)) return sensors;
  setSensors(found);
  return found;
};

const useSensorRows = (deviceIds: readonly number[]): readonly SensorRow[] => {
  const sensors = useSensors(deviceIds);
  const { status, resultSet } = useSensorsQuery(askForBatteries, deviceIds, sensors);
  return useMemo(() => withBatteries(sensors, status, resultSet), [sensors, status, resultSet]);
};

const Footer = () => <ListFooterDot />;

export const SensorListFragment = ({ navigation }: { navigation: OpensScreens }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const deviceIds = useSelectedDeviceIds();
  const rows = useSensorRows(deviceIds);
  const status = useAppSelector(selectAssetListStatus);
  const isRefreshing = status === 'REFRESHING';
  const hasNone = rows.length === 0 && read.has(status);
  const refresh = () => {
    if (slug) dispatch(MergedAssetListActions.assetListRefresh(slug));
  };
  const list = useRef<FlashListRef<SensorRow>>(null);
  useEffect(() => {
    if (Platform.OS === 'ios' && !isRefreshing) letGoOfPull(list);
  }, [isRefreshing]);
  return (
    <VTView style={styles.view}>
      {status === 'ERROR' && <UnreadNotice text="The sensors could not be loaded." onRetry={refresh} />}
      <VTFlashList<SensorRow>
        flatListRef={list}
        data={rows}
        // Whichever sensor has reported last stands first in the store.
        keptPlaces={{ choice: [deviceIds] }}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <VTCard isDisabled testID={`SENSOR/${item.id}`}>
            <DeviceCardItem
              device={item}
              isPTSensorList
              actions={<SensorListAction asset={item} navigation={navigation} />}
              navigation={navigation}
            />
          </VTCard>
        )}
        ListHeaderComponent={hasNone ? <VTNoRecords customMessage="No Assets" /> : <VTPadder padding={2} />}
        ListFooterComponent={Footer}
        refreshControl={<VTRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({ view: { flex: 1 } });
