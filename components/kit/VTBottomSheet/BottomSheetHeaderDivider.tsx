import { VTView } from '@/components/kit/VTView/VTView';
import { bottomSheetStyles } from './styles';

export const BottomSheetHeaderDivider = () => <VTView style={bottomSheetStyles.divider} />;
