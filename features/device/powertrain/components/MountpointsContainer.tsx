import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { selectComponent, selectMode } from '../selectors';
import { isOtherModel } from './catalogue';
import { Mountpoints } from './Mountpoints';
import { MountpointsWithMap } from './MountpointsWithMap';

export const MountpointsContainer = ({ place, testID }: { place: number; testID: string }) => {
  const isMapped = useAppSelector(state => {
    const asset = selectComponent(state, place);
    return selectMode(state) === 'edit' && asset !== undefined && isOtherModel(asset);
  });
  const error = useAppSelector(state => selectComponent(state, place)?.mountpoints.error);
  const List = isMapped ? MountpointsWithMap : Mountpoints;
  return (
    <VTView>
      <VTText fontWeight="semiBold">Sensor Mount Points</VTText>
      <List place={place} testID={testID} />
      <VTErrorText error={error} />
      <VTText fontSize="h5" color={Colors.disabledText}>
        We recommend sensors in these locations for best machine coverage. Consult support with questions about coverage
        with fewer sensors.
      </VTText>
    </VTView>
  );
};
