import { useMemo } from 'react';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { useVTBottomSheetReactiveFlatList } from '@/components/kit/VTBottomSheet/useVTBottomSheetReactiveFlatList';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { type MachineType, machineTypes } from '@/core/records/orientation';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { DeviceOrientationTestIDs } from './testIds';

interface MachineTypeFieldProps {
  machineType: MachineType;
  onChoose: (machineType: MachineType) => void;
}

const { MACHINE_TYPE } = DeviceOrientationTestIDs;

export const MachineTypeField = ({ machineType, onChoose }: MachineTypeFieldProps) => {
  const list = useMemo(
    () => ({
      data: machineTypes,
      extraData: machineType,
      renderItem: ({ item }: { item: MachineType }) => (
        <SelectBottomSheetItem
          text={item}
          selectionType={SelectionType.RADIO_BUTTON}
          isSelected={item === machineType}
          onButtonPress={() => onChoose(item)}
          testID={`${MACHINE_TYPE}/${convertToUpperCaseAndReplace(item)}`}
        />
      ),
    }),
    [machineType, onChoose],
  );
  useVTBottomSheetReactiveFlatList(list);
  const open = () =>
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Machine Type',
      snapPoints: { portrait: [280, '50%'], landscape: [280, '50%'] },
      flatListData: list,
    });
  return <VTBottomSheetField selectedOptionText={machineType} onPress={open} testID={MACHINE_TYPE} />;
};
