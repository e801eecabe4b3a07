import { memo, type ReactElement, type RefObject } from 'react';
import type { SheetData } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { useAppSelector } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { AssetTreeNode } from '@/features/device/assets/public';
import { selectAlarmList } from '../../selectors';
import { AlarmsFilterScreenComponentsTestIDs as Ids } from '../../testIds';
import { AlarmFilterBottomSheetSettingTypes as Sheets, useAlarmFilterContext } from '../context';
import type { FilterOption } from '../options';
import { MultiSelectAlarmBottomSheetItem } from './OptionRow';
import { PathFilterCustomComponent } from './PathFilterCustomComponent';
import { SearchableAlarmFilterCustomComponent } from './SearchableAlarmFilterCustomComponent';

const contentOf = ({ id, data, extraData }: SheetData): ReactElement | undefined => {
  const options = data as readonly FilterOption[];
  switch (id) {
    case Sheets.MODIFIED_BY:
      return (
        <SearchableAlarmFilterCustomComponent
          filterKey="modifiedByUserNames"
          options={options}
          testID={Ids.MODIFIED_BY}
        />
      );
    case Sheets.SITE:
      return <SearchableAlarmFilterCustomComponent filterKey="subOrgUUIDs" options={options} testID={Ids.SITE} />;
    case Sheets.PATH:
      return (
        <PathFilterCustomComponent
          nodes={data as readonly AssetTreeNode[]}
          preselectedIds={extraData as readonly number[]}
        />
      );
    default:
      return undefined;
  }
};

interface SheetProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SheetData;
}

/** The one sheet of the filter screen, with what the pressed field offers. */
const Sheet = ({ sheetRef, bottomSheetData }: SheetProps) => {
  const { toggleBottomSheet } = useAlarmFilterContext();
  const { alarmFilters } = useAppSelector(selectAlarmList);
  const { id, data, snapPoints } = bottomSheetData;
  const filterKey = id === Sheets.SEVERITY ? 'severities' : 'statuses';
  const chosen = alarmFilters[filterKey];
  const isPlain = id === Sheets.SEVERITY || id === Sheets.STATUS;
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={id}
      snapPoints={snapPoints}
      onChange={index => index === -1 && toggleBottomSheet('close')}
      CustomComponent={contentOf(bottomSheetData)}
      flatListData={
        isPlain
          ? {
              data,
              extraData: chosen,
              renderItem: ({ item }: { item: FilterOption }) => (
                <MultiSelectAlarmBottomSheetItem filterKey={filterKey} option={item} chosen={chosen} />
              ),
            }
          : undefined
      }
      testID={convertToUpperCaseAndReplace(`${Ids.BOTTOM_SHEET}/${id}`)}
    />
  );
};

export const AlarmFilterBottomSheetRenderHandler = memo(
  Sheet,
  // `data` may be the whole asset tree: a changed tree is a new object, so comparing the references is enough.
  (before, after) =>
    before.bottomSheetData.data === after.bottomSheetData.data &&
    before.bottomSheetData.id === after.bottomSheetData.id &&
    deepEqual(before.bottomSheetData.extraData, after.bottomSheetData.extraData),
);
