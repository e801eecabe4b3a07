/*
 * Offers the datapoints of one device as radio buttons in a collapsible panel. The list and its
 * status come from the store, and a press writes the whole datapoint into the controller's
 * settings, from where the chosen mark is read back. No choice is kept in the component itself.
 * The panel asks for datapoints only when the user retries after an error.
 */
import { StyleSheet } from 'react-native';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { VAMasterControllerActions } from '../controller/actions';
import { VADeviceDatapointsActions } from '../requests/deviceDatapoints';
import { getVADeviceDatapointsState, getVAQSettingsState } from '../selectors';

interface DatapointsProps {
  deviceID: number;
  testID: string;
}

/** A waterfall shows one datapoint of the chosen device. */
export const DatapointPanel = ({ isOpen, ...device }: DatapointsProps & { isOpen: boolean }) => (
  <VTCollapsible isOpen={isOpen}>
    <VTView style={styles.panel}>
      <VTText fontSize="h4" fontWeight="medium" style={styles.title}>
        Select Datapoint
      </VTText>
      <Datapoints {...device} />
    </VTView>
  </VTCollapsible>
);

/**
 * The list is read from one shared state and isn't looked up by `deviceID`; the id only goes into
 * the retry request.
 */
const Datapoints = ({ deviceID, testID }: DatapointsProps) => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const { status, datapoints } = useAppSelector(getVADeviceDatapointsState);
  const { selectedSensorDatapoint: chosen } = useAppSelector(getVAQSettingsState);
  if (status === 'ERROR') {
    const retry = () => dispatch(VADeviceDatapointsActions.fetchVADeviceDatapoints(slug, deviceID, true));
    return <UnreadNotice text="Failed to fetch datapoints" onRetry={retry} />;
  }
  // Any status besides these two counts as pending, so a list that has not been requested yet
  // shows progress instead of looking empty.
  if (status !== 'SUCCESS') return <VTProgress indeterminate style={styles.progress} />;
  // The mark compares by content, so a chosen datapoint still matches after a new fetch has
  // replaced the objects.
  return datapoints.map(datapoint => (
    <VTRadioButton
      key={datapoint.dpid}
      text={datapoint.dp_name}
      numberOfLines={1}
      ellipsizeMode="middle"
      value={deepEqual(datapoint, chosen)}
      onValueChange={() => dispatch(VAMasterControllerActions.modifyVASetting('selectedSensorDatapoint', datapoint))}
      viewStyle={styles.datapoint}
      testID={convertToUpperCaseAndReplace(`${testID}/SELECT_DATAPOINT/${datapoint.dp_name}`)}
    />
  ));
};

/**
 * Serves as height and line height alike, which keeps the one-line title centred in its box.
 */
export const baseSelectDPTextHeight = 36;

const styles = StyleSheet.create({
  panel: { paddingStart: 44, paddingEnd: 12, paddingBottom: 6 },
  title: { height: baseSelectDPTextHeight, textAlignVertical: 'center', lineHeight: baseSelectDPTextHeight },
  progress: { height: 4, marginVertical: 2 },
  datapoint: { height: 44 },
});
