import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useAppSelector, useAppStore } from '@/core/store';
import { selectCatalogue, selectComponent, selectMode } from '../selectors';
import { useOpenSheet } from '../sheet/control';
import { type CataloguePicker, isPickerDisabled } from './pickers';

interface CatalogueFieldProps {
  picker: CataloguePicker;
  place: number;
  testID: string;
}

export const CatalogueField = ({ picker, place, testID }: CatalogueFieldProps) => {
  const store = useAppStore();
  const openSheet = useOpenSheet();
  const isSuperAdmin = useIsSuperAdmin();
  const field = useAppSelector(state => selectComponent(state, place)?.[picker.key]);
  const isDisabled = useAppSelector(state => {
    const asset = selectComponent(state, place);
    return !asset || isPickerDisabled(picker, asset, { mode: selectMode(state), isSuperAdmin });
  });
  // The sheet keeps the options that it was opened with, so it has to wait for them.
  const catalogue = useAppSelector(state => selectCatalogue(state).status);
  const open = () => {
    const state = store.getState();
    const asset = selectComponent(state, place);
    if (!asset) return;
    const options = picker.optionsOf(asset, selectCatalogue(state).components);
    const data = options.map(text => ({ label: text, value: text }));
    openSheet({ id: picker.sheet, data, componentIndex: place });
  };
  return (
    <VTView>
      <VTBottomSheetField
        label={picker.label}
        selectedOptionText={field?.value || picker.emptyText}
        isDisabled={isDisabled || catalogue === 'ERROR'}
        isLoading={!isDisabled && (catalogue === 'INIT' || catalogue === 'PROGRESS')}
        onPress={open}
        testID={`${testID}/${picker.id}`}
      />
      <VTErrorText error={field?.error ? picker.error : undefined} />
    </VTView>
  );
};
