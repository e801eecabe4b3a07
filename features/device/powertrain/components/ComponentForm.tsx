// One component of the chain: a card that unfolds into its fields.
import { memo, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius, commonStyles } from '@/components/theme/commonStyles';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { powertrainDisplayNames } from '@/features/device/asset-status/views';
import { PowertrainActions } from '../form/actions';
import { selectComponent } from '../selectors';
import type { AssetType } from '../types';
import { useIsRestricted } from '../useIsRestricted';
import { CatalogueField } from './CatalogueField';
import { MountpointsContainer } from './MountpointsContainer';
import { cataloguePickers } from './pickers';

interface ComponentProps {
  place: number;
  testID: string;
}

const NameAndNumber = ({ place, testID }: ComponentProps) => {
  const dispatch = useAppDispatch();
  const isFixed = useIsRestricted();
  // The fields keep their texts themselves: a key press draws nothing anew, unless something becomes wrong or right.
  const store = useAppStore();
  const [first] = useState(() => selectComponent(store.getState(), place));
  const nameError = useAppSelector(state => selectComponent(state, place)?.assetName.error);
  const numberError = useAppSelector(state => selectComponent(state, place)?.serialNumber.error);
  const next = useRef<VTTextInputRef>(null);
  return (
    <>
      <VTTextInput
        label="Name of Component"
        defaultValue={first?.assetName.value ?? ''}
        onChangeText={text => dispatch(PowertrainActions.updateComponentName(place, text))}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => next.current?.textInput?.focus()}
        formLessError={nameError}
        testID={`${testID}/INPUT_NAME`}
      />
      <VTTextInput
        ref={next}
        label="Serial Number"
        defaultValue={first?.serialNumber.value ?? ''}
        disabled={isFixed}
        onChangeText={text => dispatch(PowertrainActions.updateComponentSerialNumber(place, text))}
        returnKeyType="done"
        formLessError={numberError}
        testID={`${testID}/INPUT_SR_NUM`}
      />
    </>
  );
};

interface ComponentFormProps extends ComponentProps {
  role: AssetType;
  isOpen: boolean;
  onPress: (place: number) => void;
}

export const ComponentForm = memo(({ place, role, isOpen, onPress, testID }: ComponentFormProps) => {
  const isError = useAppSelector(state => Boolean(selectComponent(state, place)?.isError));
  return (
    <VTView style={[commonStyles.shadowStyle, styles.card, isError && styles.faulty]}>
      <Pressable
        onPress={() => onPress(place)}
        role="button"
        aria-expanded={isOpen}
        aria-label={testID}
        testID={testID}
        style={styles.header}
      >
        <VTExpandCollapseArrow type="circle" state={isOpen ? 'expanded' : 'collapsed'} />
        <VTText fontWeight="medium">{`Component ${place + 1}`}</VTText>
        <VTView style={styles.badge}>
          <VTText fontSize="h5" fontWeight="medium" color={Colors.primary}>
            {powertrainDisplayNames[role]}
          </VTText>
        </VTView>
      </Pressable>
      <VTCollapsible isOpen={isOpen}>
        <VTView style={styles.body}>
          <NameAndNumber place={place} testID={testID} />
          {cataloguePickers.map(picker => (
            <CatalogueField key={picker.key} picker={picker} place={place} testID={testID} />
          ))}
          <MountpointsContainer place={place} testID={`${testID}/MOUNT_POINTS`} />
        </VTView>
      </VTCollapsible>
    </VTView>
  );
});

const styles = StyleSheet.create({
  card: {
    borderRadius: cardBorderRadius,
    borderWidth: 1,
    borderColor: Colors.transparent,
    backgroundColor: Colors.background,
  },
  faulty: { borderColor: Colors.error },
  header: { minHeight: 54, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 10 },
  badge: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: Colors.borderGreySecondary },
  body: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
});
