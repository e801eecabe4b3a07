// The log of one sensor, among its details.
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SearchableScreenBackHandler } from '@/components/screen-state/SearchableScreenBackHandler';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { useSearchBar } from '@/components/hooks/useSearchBar';
import { Colors } from '@/components/theme/Colors';
import { isSmallDevice } from '@/components/theme/metrics';
import { useAppSelector } from '@/core/store';
import { ACTIVITY_LOGS } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { selectDeviceDetails } from '@/features/device/records/public';
import { DeviceDetailsStatusAndNameView } from '@/features/device/asset-status/views';
import { ActivityLogsList, type ActivityLogsListHandle } from '../components/ActivityLogsList';

export const DeviceActivityContainer = () => {
  const navigation = useSafeNavigation();
  const { deviceId, device } = useAppSelector(selectDeviceDetails);
  const list = useRef<ActivityLogsListHandle>(null);
  const search = (text: string) => list.current?.onSearchChangeText(text);
  const searchBar = useSearchBar(search);
  return (
    <VTView style={styles.page}>
      {searchBar.isOpen ? (
        <>
          <SearchableScreenBackHandler
            navigation={navigation ?? undefined}
            isSearchBarOpen
            onSearchClearPress={searchBar.close}
          />
          <VTSearchBar onChangeText={search} onClearPress={searchBar.close} />
        </>
      ) : (
        <VTHStack style={styles.top}>
          <VTView style={styles.name}>
            <DeviceDetailsStatusAndNameView deviceName={device?.name} deviceData={device} />
          </VTView>
          <VTSearchButton
            onSearchPress={searchBar.open}
            searchTintColor={Colors.primaryText}
            testID="FEATURES/ACTIVITY_LOGS/DEVICE/BTN_SEARCH"
          />
        </VTHStack>
      )}
      <CanAccess action={ACTIVITY_LOGS.VIEW} no={<AccessDenied isMobile />}>
        {deviceId ? <ActivityLogsList ref={list} resourceType="Device" resourceId={deviceId} /> : null}
      </CanAccess>
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { height: 53, paddingStart: 16, alignItems: 'center', justifyContent: 'space-between' },
  name: { width: isSmallDevice ? '75%' : '80%' },
});
