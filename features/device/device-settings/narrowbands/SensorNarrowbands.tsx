// The bands that are watched on a sensor, to read.
import { useCallback, useEffect } from 'react';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import {
  GetDeviceNarrowbandActions,
  type NarrowbandConfig,
  selectDeviceDetails,
} from '@/features/device/records/public';
import { NarrowbandListItem } from './NarrowbandListItem';

const selectNarrowbands = (state: RootState) => state.features.devices.narrowbandList;

const keyOf = ({ name }: NarrowbandConfig, place: number) => `${place} ${name}`;

const Spacer = () => <VTView style={{ height: 20 }} />;

export const SensorNarrowbands = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const deviceId = useAppSelector(state => selectDeviceDetails(state).deviceId);
  const { status, narrowbandConfigList } = useAppSelector(selectNarrowbands);
  const read = useCallback(() => {
    if (slug && deviceId !== undefined)
      dispatch(GetDeviceNarrowbandActions.getDeviceNarrowbandList({ slug, deviceId }));
  }, [dispatch, slug, deviceId]);
  useEffect(() => {
    read();
    // The next sensor's page must not begin with these bands.
    return () => void dispatch(GetDeviceNarrowbandActions.deviceNarrowbandListReset());
  }, [dispatch, read]);
  if (status === 'ERROR') return <UnreadNotice text="The narrowbands could not be loaded." onRetry={read} />;
  return (
    <VTFlashList
      data={narrowbandConfigList}
      estimatedItemSize={70}
      keyExtractor={keyOf}
      // The list reuses its rows, and each keeps whether it stands open.
      renderItem={({ item, index }) => <NarrowbandListItem key={keyOf(item, index)} index={index} config={item} />}
      contentContainerStyle={{ paddingTop: 12 }}
      ListFooterComponent={Spacer}
    />
  );
};
