/*
 * Lays out the text component in its variations, along with the palette and a Markdown sample.
 * Sizes and weights come from hand-kept lists, whereas the colours are read from the theme at
 * render time, so a colour added there appears here by itself.
 */
import { StyleSheet } from 'react-native';
import { VTMarkdownText, mockMarkdown } from '@/components/kit/VTMarkdownText/VTMarkdownText';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { type ColorName, Colors } from '@/components/theme/Colors';
import type { FontSizeToken, FontWeightToken } from '@/components/theme/fonts';

/**
 * The type checks that each entry is a valid token, not that the list is complete: a new named
 * size must be added here by hand to be shown.
 */
const sizes: FontSizeToken[] = ['h1', 'h2', 'h3', 'h4', 'h5'];
/**
 * Each token is both the key and the printed label, so entries must stay unique.
 */
const weights: FontWeightToken[] = ['light', 'regular', 'medium', 'semiBold', 'italics'];

export const TextPage = () => (
  <>
    <Sample title="Sizes">
      {sizes.map(size => (
        <VTText key={size} fontSize={size}>{`${size}  Bearing temperature 68.4 °C`}</VTText>
      ))}
    </Sample>
    <Sample title="Weights">
      {weights.map(weight => (
        <VTText key={weight} fontWeight={weight}>{`${weight}  Pump 12, drive end`}</VTText>
      ))}
    </Sample>
    <Sample title="A long name, cut in the middle">
      <VTText numberOfLines={1} ellipsizeMode="middle">
        Cooling water circulation pump of the second heat exchanger, north hall, drive end bearing
      </VTText>
    </Sample>
    <Sample title="Colours" isRow>
      {(Object.keys(Colors) as ColorName[]).map(name => (
        <VTView key={name} style={styles.colour}>
          <VTView style={styles.patch} backgroundColor={Colors[name]} />
          <VTText fontSize={8} numberOfLines={1}>
            {name}
          </VTText>
        </VTView>
      ))}
    </Sample>
    <Sample title="Markdown">
      <VTMarkdownText content={mockMarkdown} />
    </Sample>
  </>
);

/**
 * The fixed width keeps the patches in even columns however long a name is. The border outlines a
 * patch even when its colour matches the background.
 */
const styles = StyleSheet.create({
  colour: { width: 96 },
  patch: { height: 32, borderRadius: 6, borderWidth: 1, borderColor: Colors.borderGreySecondary },
});
