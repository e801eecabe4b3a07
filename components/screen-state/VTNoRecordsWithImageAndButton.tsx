import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTNoRecordsWithImage, type VTNoRecordsWithImageProps } from './VTNoRecordsWithImage';

export type VTNoRecordsWithImageAndButtonProps = VTNoRecordsWithImageProps & {
  buttonText: string;
  onPress?: () => void;
};

export const VTNoRecordsWithImageAndButton = ({ buttonText, onPress, ...rest }: VTNoRecordsWithImageAndButtonProps) => (
  <VTView style={styles.column}>
    <VTNoRecordsWithImage {...rest} />
    <VTButton onPress={() => onPress?.()}>{buttonText}</VTButton>
  </VTView>
);

const styles = StyleSheet.create({ column: { alignItems: 'center' } });
