import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { VTDateTimeField } from '@/components/kit/VTDateTime/VTDateTimeField';
import { VTDateTimePickerDialog } from '@/components/kit/VTDateTime/VTDateTimePickerDialog';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { isSmallDevice } from '@/components/theme/metrics';
import { MIN_DATE_FOR_DATE_PICKER } from '@/core/config/constants';
import { ChartType } from '@/core/config/enums';
import { useAppSelector } from '@/core/store';
import { selectDeviceDetails } from '@/features/device/records/public';
import { DeviceDetailsStatusAndNameView } from '@/features/device/asset-status/views';
import { DatapointGroupList } from './DatapointGroupList';
import type { DatapointGroup } from './groups';
import type { DateRange } from './useOpenChart';

interface DataTabHeaderProps {
  selection: readonly DatapointGroup[];
  onSelect: (selection: readonly DatapointGroup[]) => void;
  chartType: ChartType;
  onChartType: (chartType: ChartType) => void;
  range: DateRange;
  onRange: (range: DateRange) => void;
  testID: string;
}

const choices = { [ChartType.LIVE]: 'Live', [ChartType.HISTORICAL]: 'Historical' };
const chartTypes = [ChartType.LIVE, ChartType.HISTORICAL];

const openGroups = (list: Parameters<typeof DatapointGroupList>[0]) =>
  bottomSheetRef.current?.showBottomSheet({
    title: 'Select Sensors',
    snapPoints: { portrait: [550, '80%'], landscape: ['95%'] },
    CustomComponent: <DatapointGroupList {...list} />,
  });

const RangeField = ({ chartType, range, onRange, testID }: DataTabHeaderProps) => {
  const [isOpen, setOpen] = useState(false);
  const [latestTime, setLatestTime] = useState(range.end);
  const open = () => {
    setLatestTime(new Date());
    setOpen(true);
  };
  return (
    <>
      <VTDateTimeField
        onPress={open}
        startDateTime={range.start}
        endDateTime={range.end}
        dateFormatStr="D MMM YY"
        isTwoLine={isSmallDevice}
        hidden={chartType === ChartType.LIVE}
        testID={`${testID}/DATE_RANGE`}
      />
      <VTDateTimePickerDialog
        timePickerVisible={isOpen}
        setTimePickerVisible={setOpen}
        saveClicked={(start, end) => onRange({ start, end })}
        minDate={MIN_DATE_FOR_DATE_PICKER}
        maxDate={latestTime}
        fromDateTime={range.start}
        toDateTime={range.end}
        testID={`${testID}/DATE_RANGE_DIALOG`}
      />
    </>
  );
};

export const DataTabHeader = (props: DataTabHeaderProps) => {
  const { selection, onSelect, chartType, onChartType, testID } = props;
  const { status, device } = useAppSelector(selectDeviceDetails);
  const isKnown = status === 'SUCCESS' || status === 'ERROR';
  return (
    <VTView style={styles.header}>
      <VTHStack style={[styles.row, styles.nameRow]}>
        <VTView style={styles.name}>
          <DeviceDetailsStatusAndNameView deviceName={device?.name} deviceData={device} />
        </VTView>
        <VTTooltipButton
          tooltip="Select Sensors"
          imageButtonProps={{ imageSource: pictures.filter }}
          size={20}
          onPress={() =>
            openGroups({ preSelectedGroups: selection, onDone: onSelect, testID: `${testID}/BOTTOM_SHEET` })
          }
          testID={`${testID}/FILTER`}
        />
      </VTHStack>
      {isKnown && (
        <VTHStack style={styles.row}>
          <RangeField {...props} />
          <VTToggleButton
            btnIndices={chartTypes}
            buttonLabels={chartTypes.map(type => choices[type])}
            selectedIndex={chartType}
            setSelectedIndex={onChartType}
            testID={`${testID}/BTN_TOGGLE`}
          />
        </VTHStack>
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 12, gap: 4 },
  // As on the other tabs, so that the name stays where it is.
  nameRow: { height: 46 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
});
