// A whole screen of names, of which one is chosen.
import { Pressable, StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTText } from '@/components/kit/VTText/VTText';
import { useBackKey } from '@/components/hooks/useBackKey';
import { Colors } from '@/components/theme/Colors';

interface PickerOption {
  label: string;
  value: number;
}

interface PickerScreenProps {
  title: string;
  options: readonly PickerOption[];
  chosen: number | null | undefined;
  onChoose: (value: number) => void;
  onBack: () => void;
  testID: string;
}

const whileOpen = { choice: [] };

export const PickerScreen = ({ title, options, chosen, onChoose, onBack, testID }: PickerScreenProps) => {
  useBackKey(onBack);
  return (
    <VTSafeAreaView>
      <VTHeader navTitle={title} onBackClicked={onBack} />
      <VTFlashList
        data={options}
        keptPlaces={whileOpen}
        extraData={chosen}
        keyExtractor={({ value }) => String(value)}
        renderItem={({ item: { label, value } }) => (
          <Pressable
            onPress={() => onChoose(value)}
            role="button"
            aria-label={`${testID}/${value}`}
            testID={`${testID}/${value}`}
            style={styles.row}
          >
            <VTText numberOfLines={1} style={styles.label}>
              {label}
            </VTText>
            {value === chosen ? (
              <VTIcon type="MaterialCommunityIcons" name="check-circle" size={22} color={Colors.primary} />
            ) : null}
          </Pressable>
        )}
      />
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.borderGrey,
  },
  label: { flexShrink: 1 },
});
