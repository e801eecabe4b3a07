/*
 * Lets the user search a list of devices, select sensors and go on with the analysis. The
 * selection logic comes from one hook whose functions are spread over the header, the bar and the
 * rows, while list, status and search text are read from the store by the parts that show them.
 * The list writes its scroll offset into an animated value that the header reads to shrink.
 * Content appears only once there is a source or an organisation.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { SearchableScreenBackHandler } from '@/components/screen-state/SearchableScreenBackHandler';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useSearchBar } from '@/components/hooks/useSearchBar';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { isTablet } from '@/components/theme/metrics';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';
import { RightsPending } from '@/features/organisation/views';
import { getVASensorListState, getVASourceState } from '../selectors';
import { VASelectSensorTestIDs as Ids } from '../testIds';
import { kindOf } from '../vaSource';
import { VASensorListActions } from './actions';
import { getListedDevices } from './listedDevice';
import { SelectionBar } from './SelectionBar';
import { isSelectionComplete, useSensorSelection } from './useSensorSelection';
import { VASelectSensorItem } from './VASelectSensorItem';
import { VTCollapsibleHeader } from './VTCollapsibleHeader';

/**
 * Typed text goes to the store, where the list is filtered by it, while the open state stays in
 * the search bar hook. Each time the screen gains focus the bar is closed.
 */
const useFreshSearch = () => {
  const dispatch = useAppDispatch();
  const search = useCallback(
    (text: string) => void dispatch(VASensorListActions.searchSelectSensorList(text)),
    [dispatch],
  );
  const searchBar = useSearchBar(search);
  // The ref lets the focus effect keep one callback for good. With `searchBar` itself as a
  // dependency, a new object on a render would run the effect again and close the bar while the
  // user types.
  const latest = useLatestRef(searchBar);
  useFocusEffect(useCallback(() => latest.current.close(), [latest]));
  return { search, searchBar };
};

/** Beside a notch the bar and the list keep clear of it. */
const useSidePadding = () => {
  // An inset of 0 becomes 20: with 44 on the left and 0 on the right the padding is 44 and 20. In
  // portrait there is no extra padding at all.
  const { left, right } = useSafeAreaInsets();
  return useOrientation() === 'PORTRAIT' ? null : { paddingLeft: left || 20, paddingRight: right || 20 };
};

/**
 * Three outcomes for a list without rows: a retry after an error, nothing while loading, and a
 * message once loading has succeeded.
 */
const EmptyList = ({ isSearching }: { isSearching: boolean }) => {
  const { status, searchText } = useAppSelector(getVASensorListState);
  const source = useAppSelector(getVASourceState);
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const store = useAppStore();
  if (status === 'ERROR') {
    // The cached devices are read at the moment of the press, so the retry uses the latest ones
    // and this component needn't subscribe to them.
    const retry = () => dispatch(VASensorListActions._getSelectSensorList(slug, selectCachedDevices(store.getState())));
    return <UnreadNotice text="The sensors could not be loaded." onRetry={retry} />;
  }
  // The refresh control of the list already shows the loading, and a message would be premature.
  if (status !== 'SUCCESS') return null;
  // The search message needs an open bar and a text that isn't blank: three spaces trim to nothing
  // and give the message about the workflow.
  const { workflow } = kindOf(source);
  return (
    <VTNoRecords
      customMessage={
        isSearching && searchText.trim()
          ? 'No sensors found with names matching the searched text'
          : `No valid devices for ${workflow}`
      }
    />
  );
};

/**
 * Subscribes to completeness by itself, so a change there redraws this button without involving
 * the screen.
 */
const NextButton = ({ onPress }: { onPress: () => void }) => (
  <AppBarRightButton
    text="Next"
    disabled={!useAppSelector(isSelectionComplete)}
    onPress={onPress}
    testID={Ids.BTN_NEXT}
  />
);

interface SensorListProps {
  selection: Pick<ReturnType<typeof useSensorSelection>, 'toggleDevice' | 'toggleSensor'>;
  scrollY: Animated.Value;
  isSearching: boolean;
}

/**
 * The offset goes straight into `scrollY` without a state update, so scrolling causes no render of
 * this component. The footer is blank space that lets the last rows scroll well clear of the
 * bottom edge.
 */
const SensorList = ({ selection, scrollY, isSearching }: SensorListProps) => {
  const isPortrait = useOrientation() === 'PORTRAIT';
  const devices = useAppSelector(getListedDevices);
  const status = useAppSelector(state => getVASensorListState(state).status);
  const searchedText = useAppSelector(state => getVASensorListState(state).searchText);
  // Anything but success or error counts as loading, including the time before the first request.
  const isLoading = status !== 'SUCCESS' && status !== 'ERROR';
  return (
    <VTFlashList
      data={devices}
      searchedText={searchedText}
      keyExtractor={({ deviceID }) => String(deviceID)}
      renderItem={({ item }) => (
        <VASelectSensorItem
          item={item}
          linkedDeviceCheckboxChecked={selection.toggleDevice}
          sensorCheckboxChecked={selection.toggleSensor}
          testID={Ids.SELECT_SENSOR_ITEM}
        />
      )}
      onScroll={event => scrollY.setValue(event.nativeEvent.contentOffset.y)}
      refreshControl={<VTRefreshControl refreshing={isLoading} />}
      ListHeaderComponent={<VTPadder padding={5} />}
      ListFooterComponent={<VTPadder padding={isPortrait ? 200 : 125} />}
      ListEmptyComponent={<EmptyList isSearching={isSearching} />}
    />
  );
};

/**
 * Both ways back, the header's button and the back handler, are given `selection.leave`, so a
 * change to leaving belongs in that hook.
 */
export const VASelectSensorScreen = ({ navigation, route }: ScreenProps<'VASelectSensorScreen'>) => {
  const isPortrait = useOrientation() === 'PORTRAIT';
  // Opened without parameters, the screen treats the choice as a new selection, not as a change of
  // one.
  const selection = useSensorSelection(navigation, route.params?.isChangeSensorSelection ?? false);
  const { search, searchBar } = useFreshSearch();
  // Created once for the life of the screen. A new value on each render would part the list that
  // writes it from the header that follows it.
  const [scrollY] = useState(() => new Animated.Value(0));
  const padding = useSidePadding();
  const { slug } = useSlugContext();
  // A live reading is analysed without an organisation, too.
  const mayStart = useAppSelector(getVASourceState) !== null || Boolean(slug);
  return (
    <VTSafeAreaView>
      <SearchableScreenBackHandler
        isSearchBarOpen={searchBar.isOpen}
        onSearchClearPress={searchBar.close}
        onBackAction={selection.leave}
      />
      <VTCollapsibleHeader
        scrollY={scrollY}
        disableCollapsible={isPortrait || isTablet}
        navTitle="Select Sensor"
        onBackClicked={selection.leave}
        testID={Ids.BTN_BACK}
      >
        <NextButton onPress={selection.goNext} />
      </VTCollapsibleHeader>
      {mayStart ? (
        <>
          <VTView style={padding}>
            <SelectionBar
              isSearchBarOpen={searchBar.isOpen}
              openSearch={searchBar.open}
              closeSearch={searchBar.close}
              search={search}
              clear={selection.clear}
            />
          </VTView>
          <VTView style={[styles.list, padding]}>
            <SensorList selection={selection} scrollY={scrollY} isSearching={searchBar.isOpen} />
          </VTView>
        </>
      ) : (
        <RightsPending />
      )}
    </VTSafeAreaView>
  );
};

/**
 * In landscape the left and right padding from `useSidePadding` override these 12, since a named
 * side wins over `paddingHorizontal`.
 */
const styles = StyleSheet.create({ list: { flex: 1, paddingHorizontal: 12 } });
