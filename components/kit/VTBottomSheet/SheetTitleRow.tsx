import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { bottomSheetStyles } from './styles';

type SheetTitleRowProps = { title?: string; closeButtonText: string; onClosePress: () => void; testID?: string };

export const SheetTitleRow = ({ title, closeButtonText, onClosePress, testID }: SheetTitleRowProps) => (
  <VTView style={bottomSheetStyles.titleRow}>
    <VTView style={bottomSheetStyles.title}>
      <VTText fontSize="h2" fontWeight="medium" numberOfLines={1}>
        {title}
      </VTText>
    </VTView>
    {closeButtonText ? (
      <VTButton
        mode="text"
        onPress={onClosePress}
        testID={convertToUpperCaseAndReplace(`${testID ?? 'BOTTOM_SHEET'}/${closeButtonText}`)}
        style={bottomSheetStyles.closeButton}
      >
        <VTText color={Colors.primary} fontWeight="medium">
          {closeButtonText}
        </VTText>
      </VTButton>
    ) : null}
  </VTView>
);
