// The bands that are watched on a sensor, to read.
import { useEffect } from 'react';
import { VTFlashList, VTView } from '@/components/core';
import { useSlugContext } from '@/core/contexts';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { selectDeviceDetails, GetDeviceNarrowbandActions } from '@/features/device/records/public';
import { NarrowbandListItem } from './NarrowbandListItem';

const selectNarrowbands = (state: RootState) => state.features.devices.narrowbandList;

const Spacer = () => <VTView style={{ height: 20 }} />;

export const SensorNarrowbands = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const deviceId = useAppSelector(state => selectDeviceDetails(state).deviceId);
  const { narrowbandConfigList } = useAppSelector(selectNarrowbands);
  useEffect(() => {
    if (slug && deviceId !== undefined)
      dispatch(GetDeviceNarrowbandActions.getDeviceNarrowbandList({ slug, deviceId }));
    // The next sensor's page must not begin with these bands.
    return () => void dispatch(GetDeviceNarrowbandActions.deviceNarrowbandListReset());
  }, [dispatch, slug, deviceId]);
  return (
    <VTFlashList
      data={narrowbandConfigList}
      estimatedItemSize={70}
      keyExtractor={({ name }, place) => `${place} ${name}`}
      renderItem={({ item, index }) => <NarrowbandListItem index={index} config={item} />}
      contentContainerStyle={{ paddingTop: 12 }}
      ListFooterComponent={Spacer}
    />
  );
};
