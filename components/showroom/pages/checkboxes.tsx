/*
 * Shows single check boxes and a searchable list in which at most five pumps can be chosen. The
 * list keeps the selection and the page follows it: changes come up through onSelectionChange,
 * while clearing goes down through the list's handle. The search text takes the ordinary way, from
 * the input into state and on as a prop.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { type CheckboxValue, VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import {
  VTCheckboxFlashList,
  type VTCheckboxFlashListHandle,
} from '@/components/kit/VTCheckboxFlashList/VTCheckboxFlashList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

/**
 * Ids start at 1, so the initially checked ids 1 and 2 are 'Pump 1' and 'Pump 2'.
 */
const pumps = Array.from({ length: 40 }, (_, place) => ({ id: place + 1, name: `Pump ${place + 1}` }));
const nameOf = (pump: { name: string }) => pump.name;

export const CheckboxesPage = () => {
  // Starts in the third state, neither checked nor unchecked.
  const [value, setValue] = useState<CheckboxValue>('indeterminate');
  // A copy for the counter alone; setting it would not change the list. The 5 in the counter's
  // text is typed separately from maxCount, so change both together.
  const [checked, setChecked] = useState<number[]>([]);
  const [searchTerm, setSearchTerm] = useState('');
  // Null until the list is mounted, which is why the clear button calls through '?.'.
  const list = useRef<VTCheckboxFlashListHandle>(null);
  return (
    <VTView style={styles.page}>
      <VTHStack style={styles.boxes}>
        <VTCheckbox value={value} onValueChange={setValue} text="Partly" testID="SHOWROOM/CHECKBOX" />
        <VTCheckbox value disabled text="Disabled" testID="SHOWROOM/DISABLED" />
      </VTHStack>
      <VTHStack style={styles.between}>
        <VTText fontWeight="medium">{`${checked.length} of 5 checked`}</VTText>
        <VTButton mode="text" onPress={() => list.current?.clearSelection()} testID="SHOWROOM/BTN_CLEAR">
          <VTText color={Colors.primary}>Clear All</VTText>
        </VTButton>
      </VTHStack>
      <VTTextInput placeholder="Search here" onChangeText={setSearchTerm} testID="SHOWROOM/SEARCH" />
      <VTCheckboxFlashList
        ref={list}
        data={pumps}
        textDisplayFn={nameOf}
        maxCount={5}
        initialCheckedIds={[1, 2]}
        searchTerm={searchTerm}
        onSelectionChange={setChecked}
      />
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16, maxWidth: 720 },
  boxes: { gap: 24 },
  between: { justifyContent: 'space-between', alignItems: 'center' },
});
