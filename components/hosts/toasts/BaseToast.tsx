// The look of a toast. The kind shows by colour alone.
import {
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TextStyle,
  type ViewStyle,
  type ImageStyle,
} from 'react-native';
import { pictures } from '@/assets/pictures';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';
import { isTablet } from '@/components/theme/metrics';
import { TouchableRow, useRowButton } from '@/components/kit/TouchableRow/TouchableRow';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';

/** Least height of a toast. */
export const HEIGHT = 100;

/**
 * What a caller can set on a toast. `text1` is the title and `text2` the message; each is left out
 * when empty. `onTrailingIconPress` belongs to the close button, `onPress` to the rest of the
 * toast.
 */
export interface BaseToastProps {
  text1?: string;
  text2?: string;
  onPress?: () => void;
  onTrailingIconPress?: () => void;
  trailingIcon?: ImageSourcePropType;
  /** Its border colour is the kind's colour, which the title takes too. */
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  text1Style?: StyleProp<TextStyle>;
  text2Style?: StyleProp<TextStyle>;
  trailingIconContainerStyle?: StyleProp<ViewStyle>;
  trailingIconStyle?: StyleProp<ImageStyle>;
  /**
   * Counts only together with `onPress`. Without a handler BaseToast uses 1, so that a touch
   * doesn't dim a toast that does nothing.
   */
  activeOpacity?: number;
  text1NumberOfLines?: number;
  /** Toasts that wait behind this one. */
  badgeCount?: number;
}

/**
 * A phone held upright gets 90% with no upper limit; in every other case 450 is the most. An
 * upright tablet 800 wide would give 720 and is cut to 450, while a phone 700 wide on its side
 * gets 350.
 */
const useWidth = (): ViewStyle => {
  const isPortrait = useOrientation() === 'PORTRAIT';
  return { width: isPortrait ? '90%' : '50%', maxWidth: isPortrait && !isTablet ? undefined : 450 };
};

/**
 * The name and the handler go both to `useRowButton` and to the touchable itself, so the two must
 * stay in step when either changes.
 */
const CloseButton = (look: BaseToastProps) => {
  const name = 'Close message';
  useRowButton(name, look.onTrailingIconPress);
  return (
    <TouchableOpacity
      style={[styles.close, look.trailingIconContainerStyle]}
      onPress={look.onTrailingIconPress}
      role="button"
      accessibilityLabel={name}
      testID="TOAST/BTN_CLOSE"
    >
      <VTImage source={look.trailingIcon ?? pictures.close} style={[styles.closeMark, look.trailingIconStyle]} />
    </TouchableOpacity>
  );
};

/**
 * The named props are taken out first, so `look` holds only styles and the close button's settings
 * and can be passed on whole. `look.style` comes last in the style list and can override the width
 * and the shadow.
 */
export const BaseToast = ({ text1, text2, onPress, activeOpacity = 0.8, badgeCount = 0, ...look }: BaseToastProps) => {
  const width = useWidth();
  // Flattened because the style may be a nested list. Where it sets no border colour this is
  // undefined and the title keeps its usual colour; `text1Style` comes after it and wins.
  const colour = StyleSheet.flatten(look.style)?.borderColor;
  return (
    <TouchableRow
      style={[styles.toast, commonStyles.shadowStyle, width, look.style]}
      activeOpacity={onPress ? activeOpacity : 1}
      onPress={onPress}
      role="alert"
    >
      <VTView style={[styles.content, look.contentContainerStyle]}>
        {!!text1 && (
          <VTText
            fontWeight="medium"
            fontSize="h3"
            numberOfLines={look.text1NumberOfLines ?? 1}
            style={[{ color: colour }, look.text1Style]}
          >
            {text1}
          </VTText>
        )}
        {!!text2 && <VTText style={[styles.message, look.text2Style]}>{text2}</VTText>}
      </VTView>
      <CloseButton {...look} />
      {badgeCount > 0 && (
        <VTView style={styles.badge}>
          <VTText fontSize="h5" color={Colors.secondaryText}>{`${badgeCount}`}</VTText>
        </VTView>
      )}
    </TouchableRow>
  );
};

/**
 * The start edge is 16 wide and carries the kind's colour. The badge is placed from the inside of
 * that border: 24 wide at -24, it covers the 16 of the edge and sticks out by 8. Start and end
 * instead of left and right let it all mirror in right-to-left languages.
 */
const styles = StyleSheet.create({
  toast: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    minHeight: HEIGHT,
    borderWidth: 2,
    borderStartWidth: 16,
    borderTopStartRadius: 8,
    borderBottomStartRadius: 8,
    backgroundColor: Colors.background,
  },
  content: { flex: 1, justifyContent: 'center', paddingVertical: 10, paddingStart: 12 },
  message: { minHeight: 60, fontFamily: getFontFamily('regular'), fontSize: getFontSize('h3') },
  close: { width: 45, alignItems: 'center', justifyContent: 'center' },
  closeMark: { width: 9, height: 9 },
  badge: {
    position: 'absolute',
    top: -12,
    start: -24,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.primaryVariant,
  },
});
