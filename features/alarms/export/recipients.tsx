// Who gets the file: a field and the sheet that it opens.
import { memo, type RefObject } from 'react';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import type { SheetData } from '@/components/kit/VTBottomSheet/BottomSheetControlContext';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { deepEqual } from '@/core/utils/deep';
import { useUsers } from '@/features/org-settings/views';
import { SearchableRows } from '../sheets/SearchableRows';
import { ExportAlarmsTestIDs } from '../testIds';
import { ExportAlarmBottomSheetSettingTypes as Sheets, useExportAlarmContext } from './context';

const snapPoints = { portrait: ['70%', '98%'], landscape: ['80%', '98%'] };

export const EmailSelectField = () => {
  const { setBottomSheetData, toggleBottomSheet, selectedUserEmailIds: chosen } = useExportAlarmContext();
  const { users } = useUsers();
  const open = () => {
    const data = users.flatMap(({ email }) => email || []);
    setBottomSheetData({ id: Sheets.EMAIL_LIST, data, extraData: chosen, snapPoints });
    toggleBottomSheet('open');
  };
  return (
    <VTBottomSheetField
      label={Sheets.EMAIL_LIST}
      selectedOptionText={chosen.join(', ') || 'No email ids selected'}
      onPress={open}
      testID={ExportAlarmsTestIDs.EMAIL_SELECT_FIELD}
    />
  );
};

const sameText = (email: string) => email;

export const SearchableExportAlarmEmailCustomComponent = ({ listData }: { listData: readonly string[] }) => {
  const { toggleBottomSheet, selectedUserEmailIds: chosen, setSelectedUserEmailIds } = useExportAlarmContext();
  const tick = (emails: readonly string[], isTicked: boolean) => {
    const others = chosen.filter(email => !emails.includes(email));
    setSelectedUserEmailIds(isTicked ? [...others, ...emails] : others);
  };
  return (
    <SearchableRows
      items={listData}
      textOf={sameText}
      chosen={chosen}
      onAll={tick}
      expandSheet={() => toggleBottomSheet('full_extend')}
      renderRow={email => (
        <SelectBottomSheetItem
          text={email}
          isSelected={chosen.includes(email)}
          onButtonPress={isTicked => tick([email], isTicked)}
          selectionType={SelectionType.CHECK_BOX}
          testID={`${ExportAlarmsTestIDs.EMAIL_SELECT_FIELD}/${email}`}
        />
      )}
      testID={ExportAlarmsTestIDs.EMAIL_LIST_SEARCH_BAR}
    />
  );
};

interface SheetProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: SheetData;
}

const Sheet = ({ sheetRef, bottomSheetData: { id, data, snapPoints: heights } }: SheetProps) => {
  const { toggleBottomSheet } = useExportAlarmContext();
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={id}
      snapPoints={heights}
      onChange={index => index === -1 && toggleBottomSheet('close')}
      CustomComponent={
        id === Sheets.EMAIL_LIST ? (
          <SearchableExportAlarmEmailCustomComponent listData={data as readonly string[]} />
        ) : undefined
      }
    />
  );
};

export const ExportAlarmBottomSheetRenderHandler = memo(Sheet, (before, after) =>
  deepEqual(before.bottomSheetData, after.bottomSheetData),
);
