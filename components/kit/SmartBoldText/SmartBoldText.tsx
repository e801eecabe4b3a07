import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import type { FontWeightToken } from '@/components/theme/fonts';
import { boldPieces } from './boldPieces';

export type SmartBoldTextProps = {
  text: string;
  boldWrapperText?: string;
  textWrapperStyle?: StyleProp<TextStyle>;
  nonBoldTextWeight?: FontWeightToken;
  boldTextWeight?: FontWeightToken;
};

export const SmartBoldText = ({
  text,
  boldWrapperText = '**',
  textWrapperStyle,
  nonBoldTextWeight = 'regular',
  boldTextWeight = 'semiBold',
}: SmartBoldTextProps) => {
  const pieces = boldPieces(text, boldWrapperText);
  console.debug(
    'splitStringArr = ',
    pieces.map(piece => piece.text),
  );
  return (
    <VTText style={[styles.wrapper, textWrapperStyle]}>
      {pieces.map((piece, place) => (
        <VTText key={place} disableTrim={!piece.isBold} fontWeight={piece.isBold ? boldTextWeight : nonBoldTextWeight}>
          {piece.text}
        </VTText>
      ))}
    </VTText>
  );
};

const styles = StyleSheet.create({ wrapper: { flexDirection: 'row', flexWrap: 'wrap' } });
