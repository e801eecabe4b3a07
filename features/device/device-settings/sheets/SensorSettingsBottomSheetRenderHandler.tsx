import type { RefObject } from 'react';
import { type SheetMethods, VTBottomSheet } from '@/components/component';
import { type SheetId, SensorSettingsBottomSheetTypes as Sheets, sheetTitle } from '../options/sheets';
import { CloudUpdateInterval } from '../schedule/CloudUpdateInterval';
import { OperatingHours } from '../schedule/OperatingHours';
import { DeviceSensorTestIDs } from '../testIds';
import { type SensorSettingsBottomSheetData, useSensorSettingBottomSheetControlContext } from './control';
import { sheetRows } from './sheetRows';

interface RenderHandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SensorSettingsBottomSheetData;
  isCloseable: boolean;
}

const cloudUpdate = <CloudUpdateInterval testID={DeviceSensorTestIDs.CLOUD_UPDATE} />;
const panels: Partial<Record<SheetId, typeof cloudUpdate>> = {
  [Sheets.CUIBattery]: cloudUpdate,
  [Sheets.CUIPower]: cloudUpdate,
  [Sheets.OPERATING_HOURS]: <OperatingHours testID={DeviceSensorTestIDs.OPERATING_HOURS} />,
};

export const SensorSettingsBottomSheetRenderHandler = ({
  sheetRef,
  bottomSheetData: { id, data, extraData, snapPoints },
  isCloseable,
}: RenderHandlerProps) => {
  const { toggleBottomSheet } = useSensorSettingBottomSheetControlContext();
  const row = sheetRows[id];
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={sheetTitle(id)}
      snapPoints={snapPoints}
      isCloseable={isCloseable}
      onChange={index => {
        if (index === -1) toggleBottomSheet?.('close');
      }}
      CustomComponent={panels[id]}
      flatListData={row && { data, renderItem: ({ item }) => row(item, extraData), extraData }}
      testID={DeviceSensorTestIDs.BOTTOM_SHEET}
    />
  );
};
