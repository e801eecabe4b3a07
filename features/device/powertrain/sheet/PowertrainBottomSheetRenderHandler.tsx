import type { ReactElement, RefObject } from 'react';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { useAppSelector } from '@/core/store';
import { selectSettings } from '../selectors';
import { CloudUpdateInterval } from '../settings/CloudUpdateInterval';
import { OperatingHours } from '../settings/OperatingHours';
import { PowertrainTestIDs as Ids } from '../testIds';
import { isSheetCloseable } from './choices';
import {
  type PowertrainBottomSheetData,
  PowertrainBottomSheetTypes as Sheets,
  type SettingKey,
  type SheetOption,
  usePowertrainBottomSheetControlContext,
} from './control';
import { LoggingHourItem } from './LoggingHourItem';
import { PowertrainBottomSheetItem } from './PowertrainBottomSheetItem';

const panels: Partial<Record<Sheets, ReactElement>> = {
  [Sheets.CLOUD_UPDATE_INTERVAL]: <CloudUpdateInterval testID={`${Ids.PT_BOTTOM_SHEET}/CLOUD_UPDATE`} />,
  [Sheets.OPERATING_HOURS]: <OperatingHours testID={`${Ids.PT_BOTTOM_SHEET}/OPERATING_HOURS`} />,
};

const settingKeys: Partial<Record<Sheets, SettingKey>> = {
  [Sheets.SAMPLING_INTERVAL_BATTERY]: 'sampling_interval_battery',
  [Sheets.G_RANGE]: 'gRange',
  [Sheets.FIRMWARE]: 'firmware',
  [Sheets.MOUNTPOINTS_MAP]: 'mountpoints_map',
  [Sheets.CLASS]: 'class',
  [Sheets.SUBCLASS]: 'subclass',
  [Sheets.MANUFACTURER]: 'manufacturer',
  [Sheets.MODEL]: 'model',
};

const rowOf = ({ id, componentIndex, mountpoint }: PowertrainBottomSheetData, option: SheetOption) => {
  const key = settingKeys[id];
  if (key)
    return <PowertrainBottomSheetItem choice={{ key, option, componentIndex, mountpoint }} testID={Ids.BOTTOM_SHEET} />;
  return <LoggingHourItem hour={option.value} testID={`${Ids.BOTTOM_SHEET}/LOGGING_TIME_BATTERY`} />;
};

interface RenderHandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: PowertrainBottomSheetData;
}

export const PowertrainBottomSheetRenderHandler = ({ sheetRef, bottomSheetData }: RenderHandlerProps) => {
  const { toggleBottomSheet } = usePowertrainBottomSheetControlContext();
  const { id, data, snapPoints } = bottomSheetData;
  const isCloseable = useAppSelector(state => isSheetCloseable(id, selectSettings(state)));
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={id}
      snapPoints={snapPoints}
      isCloseable={isCloseable}
      onChange={index => {
        if (index === -1) toggleBottomSheet?.('close');
      }}
      CustomComponent={panels[id]}
      flatListData={{
        data,
        renderItem: ({ item }: { item: SheetOption }) => rowOf(bottomSheetData, item),
        extraData: bottomSheetData,
        ListEmptyComponent: VTNoRecords,
      }}
      testID={id ? `${Ids.BOTTOM_SHEET}/${id}` : Ids.BOTTOM_SHEET}
    />
  );
};
