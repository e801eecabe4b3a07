import { StyleSheet } from 'react-native';
import { VTNoRecords, VTRadioButton } from '@/components/component';
import { VTCollapsible, VTProgress, VTText, VTView } from '@/components/core';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { VAMasterControllerActions } from '../controller/actions';
import { getVADeviceDatapointsState, getVAQSettingsState } from '../selectors';

/** A waterfall shows one datapoint of the chosen device. */
export const DatapointPanel = ({ isOpen, testID }: { isOpen: boolean; testID: string }) => (
  <VTCollapsible isOpen={isOpen}>
    <VTView style={styles.panel}>
      <VTText fontSize="h4" fontWeight="medium" style={styles.title}>
        Select Datapoint
      </VTText>
      <Datapoints testID={testID} />
    </VTView>
  </VTCollapsible>
);

const Datapoints = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  const { status, datapoints } = useAppSelector(getVADeviceDatapointsState);
  const { selectedSensorDatapoint: chosen } = useAppSelector(getVAQSettingsState);
  if (status === 'ERROR') return <VTNoRecords customMessage="Failed to fetch datapoints" fontSize="h4" />;
  if (status !== 'SUCCESS') return <VTProgress indeterminate style={styles.progress} />;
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

export const baseSelectDPTextHeight = 36;

const styles = StyleSheet.create({
  panel: { paddingStart: 44, paddingEnd: 12, paddingBottom: 6 },
  title: { height: baseSelectDPTextHeight, textAlignVertical: 'center', lineHeight: baseSelectDPTextHeight },
  progress: { height: 4, marginVertical: 2 },
  datapoint: { height: 44 },
});
