/*
 * Fills the page's one bottom sheet according to the id in its data. The id picks the title and
 * either a row function for a list or a ready panel, and closing is reported back through the
 * control context.
 */
import type { RefObject } from 'react';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { sheetTitle } from '../options/sheets';
import { DeviceSensorTestIDs } from '../testIds';
import { type SensorSettingsBottomSheetData, useSensorSettingBottomSheetControlContext } from './control';
import { sheetContents } from './sheetContents';

interface RenderHandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SensorSettingsBottomSheetData;
  isCloseable: boolean;
}

export const SensorSettingsBottomSheetRenderHandler = ({
  sheetRef,
  bottomSheetData: { id, data, extraData, snapPoints },
  isCloseable,
}: RenderHandlerProps) => {
  const { toggleBottomSheet } = useSensorSettingBottomSheetControlContext();
  const { row, panel } = sheetContents[id];
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={sheetTitle(id)}
      snapPoints={snapPoints}
      isCloseable={isCloseable}
      onChange={index => {
        // Only index -1 is passed on, as 'close'; moves between snap points are ignored. The call
        // is optional because the context defaults to an empty object when there is no provider.
        if (index === -1) toggleBottomSheet?.('close');
      }}
      CustomComponent={panel}
      flatListData={row && { data, renderItem: ({ item }) => row(item, extraData), extraData }}
      testID={DeviceSensorTestIDs.BOTTOM_SHEET}
    />
  );
};
