import { useCallback, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { useVTBottomSheetReactiveFlatList } from '@/components/kit/VTBottomSheet/useVTBottomSheetReactiveFlatList';
import { VTDoneCancelBottomSheetButton } from '@/components/kit/VTBottomSheet/VTDoneCancelBottomSheetButton';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTSearchBarBottomSheet } from '@/components/kit/VTSearch/VTSearchBarBottomSheet';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { openTreeSheet } from '@/components/showroom/PlaceTree';
import { Sample } from '@/components/showroom/Sample';

const people = Array.from(
  { length: 60 },
  (_, place) => `${['Ada', 'Ben', 'Carla', 'Dmitri', 'Eve', 'Farid'][place % 6]} ${place + 1}`,
);
const units = ['g', 'mm/s', 'in/s'];

const expandSheet = () => bottomSheetRef.current?.getRef().current?.expand();

const usePeopleSheet = () => {
  const [text, setText] = useState('');
  const [ticked, setTicked] = useState<string[]>([]);
  const list = useMemo(
    () => ({
      data: people.filter(name => name.toLowerCase().includes(text.toLowerCase())),
      extraData: ticked,
      ListEmptyComponent: VTNoRecords,
      renderItem: ({ item }: { item: string }) => (
        <SelectBottomSheetItem
          text={item}
          isSelected={ticked.includes(item)}
          selectionType={SelectionType.CHECK_BOX}
          onButtonPress={isTicked => setTicked(now => (isTicked ? [...now, item] : now.filter(name => name !== item)))}
          testID={`SHOWROOM/PERSON/${item}`}
        />
      ),
    }),
    [text, ticked],
  );
  useVTBottomSheetReactiveFlatList(list);
  const open = useCallback(() => {
    setText('');
    bottomSheetRef.current?.showBottomSheet({
      title: 'Modified By',
      snapPoints: { portrait: ['70%', '98%'], landscape: ['80%', '98%'] },
      flatListData: list,
      SheetHeaderItem: (
        <VTSearchBarBottomSheet
          onChangeText={setText}
          onClearPress={() => setText('')}
          onKeyboardShow={expandSheet}
          onAllAction={isTicked => setTicked(isTicked ? people : [])}
          testID="SHOWROOM/PEOPLE"
        />
      ),
    });
  }, [list]);
  return { ticked, open };
};

const openWaitingSheet = () =>
  bottomSheetRef.current?.showBottomSheet({
    title: 'History',
    snapPoints: { portrait: ['50%'], landscape: ['80%'] },
    FooterComponent: <VTText style={styles.footer}>Newest first</VTText>,
  });

export const SheetsPage = () => {
  const [unit, setUnit] = useState('g');
  const { ticked, open } = usePeopleSheet();

  const chooseUnit = () =>
    bottomSheetRef.current?.showBottomSheet({
      title: 'Unit',
      snapPoints: { portrait: [300], landscape: [300] },
      closeButtonText: 'Dismiss',
      CustomComponent: (
        <VTView>
          {units.map(text => (
            <SelectBottomSheetItem
              key={text}
              text={text}
              isSelected={text === unit}
              selectionType={SelectionType.RADIO_BUTTON}
              onButtonPress={() => {
                setUnit(text);
                bottomSheetRef.current?.getRef().current?.close();
              }}
              testID={`SHOWROOM/UNIT/${text}`}
            />
          ))}
        </VTView>
      ),
    });

  const hide = () => bottomSheetRef.current?.hideBottomSheet();
  const decide = () => {
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Group',
      snapPoints: { portrait: ['50%'], landscape: ['80%'] },
      CustomComponent: (
        <VTView>
          <VTDoneCancelBottomSheetButton onDonePress={hide} onCancelPress={hide} testID="SHOWROOM/" />
          <VTText style={styles.text}>Only Done and Cancel close this sheet.</VTText>
        </VTView>
      ),
    });
    bottomSheetRef.current?.updateProps({ closeButtonText: '', isCloseable: false });
  };

  return (
    <>
      <Sample title="Fields that open a sheet">
        <VTBottomSheetField
          label="Modified By"
          selectedOptionText={ticked.join(', ') || 'No filter applied'}
          onPress={open}
          testID="SHOWROOM/FIELD_PEOPLE"
        />
        <VTBottomSheetField label="Unit" selectedOptionText={unit} onPress={chooseUnit} testID="SHOWROOM/FIELD_UNIT" />
        <VTBottomSheetField label="Loading" selectedOptionText="Hall 1" isLoading />
        <VTBottomSheetField label="Disabled" isLabelTextDisabled selectedOptionText="Hall 1" isDisabled />
      </Sample>
      <Sample title="A sheet that its content closes">
        <VTButton onPress={decide} testID="SHOWROOM/BTN_DECIDE">
          Select a group
        </VTButton>
        <VTButton onPress={openTreeSheet} testID="SHOWROOM/BTN_TREE_SHEET">
          Select places
        </VTButton>
      </Sample>
      <Sample title="A sheet without its content yet, and with a footer">
        <VTButton onPress={openWaitingSheet} testID="SHOWROOM/BTN_WAITING_SHEET">
          Show history
        </VTButton>
      </Sample>
      <Sample title="Rows">
        <SelectBottomSheetItem
          text="Chosen"
          isSelected
          selectionType={SelectionType.RADIO_BUTTON}
          onButtonPress={() => undefined}
        />
        <SelectBottomSheetItem
          text="Not to be chosen"
          isSelected={false}
          isDisabled
          selectionType={SelectionType.RADIO_BUTTON}
          onButtonPress={() => undefined}
        />
        <SelectBottomSheetItem
          text="Ticked, with a name that is far too long for one line of this narrow list"
          isSelected
          selectionType={SelectionType.CHECK_BOX}
          onButtonPress={() => undefined}
        />
      </Sample>
    </>
  );
};

const styles = StyleSheet.create({ text: { padding: 16 }, footer: { padding: 16, textAlign: 'center' } });
