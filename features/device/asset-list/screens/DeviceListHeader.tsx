/*
 * Draws the top bar of the asset list in one of two forms: a search bar while a search is open,
 * otherwise the titled header with its buttons. It holds no state of its own; whether the search
 * is open and what its text does is decided by the caller through the props.
 */
import { memo } from 'react';
import { type HeaderNavigation, VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTAppBarButton } from '@/components/kit/VTAppBarButton/VTAppBarButton';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import type { OpensScreens } from '@/core/navigation';
import { _SensorMenu } from '@/features/device/device-details/views';
import { DeviceListTestIDs } from '@/features/device/groups/public';

interface DeviceListHeaderProps {
  isSearchBarOpen: boolean;
  openSearch: () => void;
  closeSearch: () => void;
  search: (text: string) => void;
  navigation: HeaderNavigation & OpensScreens;
}

/**
 * memo spares the header a new drawing only while the caller passes the same functions, so these
 * should come from useCallback.
 */
export const DeviceListHeader = memo(
  ({ isSearchBarOpen, openSearch, closeSearch, search, navigation }: DeviceListHeaderProps) => {
    // Stands above the early return because a hook must run in both forms of the bar.
    const canProvision = useCanProvisionDevice();
    if (isSearchBarOpen)
      return (
        <VTSearchBar
          inAppHeader
          onChangeText={search}
          onClearPress={closeSearch}
          testID={DeviceListTestIDs.DEVICE_SEARCH_BAR}
        />
      );
    const openLiveMode = () => navigation.navigate('LiveOscStackNavigator', { screen: 'ScanDeviceOscScreen' });
    return (
      <VTHeader isMenu navTitle="Assets" navigation={navigation} testID={DeviceListTestIDs.BTN_SIDEBAR_MENU}>
        <VTSearchButton onSearchPress={openSearch} testID={DeviceListTestIDs.BTN_DEVICE_SEARCH} />
        <VTAppBarButton text="LIVE" onPress={openLiveMode} testID={DeviceListTestIDs.BTN_DEVICE_LIVE} />
        {canProvision ? <_SensorMenu navigation={navigation} testID={DeviceListTestIDs.SESNOR_MENU} /> : null}
      </VTHeader>
    );
  },
);
