/*
 * Draws the header row of one organisation in the switch sheet: its name and, where there are
 * sub-organisations, a caret that unfolds them. The two are separate touch areas, so choosing and
 * unfolding reach the parent through different callbacks. The row holds no state: whether it is
 * chosen or unfolded comes in as props, and `memo` skips the redraw while these stay the same.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Colors } from '@/components/theme/Colors';
import type { OrgSection } from './choice';
import { headerHeight } from './rowLayout';

interface Props {
  section: OrgSection;
  isChosen: boolean;
  isExpanded: boolean;
  /**
   * Can't be read from `section`, because a folded section arrives with empty `data` and would
   * look as if it had nothing to unfold.
   */
  hasSubOrgs: boolean;
  /**
   * Gets the section as its argument, so the parent can give one stable function to all headers
   * and `memo` keeps its effect.
   */
  onPress: (section: OrgSection) => void;
  onCaretPress: (slug: string) => void;
  testID: string;
}

export const OrgHeaderItem = memo(
  ({ section, isChosen, isExpanded, hasSubOrgs, onPress, onCaretPress, testID }: Props) => {
    // Chosen wins over unfolded: an organisation that is both, as after a choice of one of its
    // sub-organisations, gets `primaryVariant`.
    const backgroundColor = isChosen ? Colors.primaryVariant : isExpanded ? Colors.iconGrey : Colors.disabledCard;
    const color = isChosen ? Colors.secondaryText : Colors.primaryText;
    return (
      <VTHStack style={[styles.header, { backgroundColor }]}>
        <VTTouchableRipple style={styles.name} onPress={() => onPress(section)} testID={testID}>
          <VTText fontWeight="medium" numberOfLines={1} color={color}>
            {section.title}
          </VTText>
        </VTTouchableRipple>
        {hasSubOrgs && (
          <VTTouchableRipple
            style={styles.caret}
            onPress={() => onCaretPress(section.slug)}
            testID={`${testID}/EXPAND_COLLAPSE_ARROW`}
          >
            <VTExpandCollapseArrow
              type="caret"
              state={isExpanded ? 'expanded' : 'collapsed'}
              style={isChosen ? styles.light : styles.dark}
            />
          </VTTouchableRipple>
        )}
      </VTHStack>
    );
  },
);

const styles = StyleSheet.create({
  header: { height: headerHeight, alignItems: 'stretch', borderBottomWidth: 0.5, borderBottomColor: Colors.borderGrey },
  name: { flex: 1, justifyContent: 'center', paddingStart: 16 },
  // The mark is small, so the padding makes its touch area wide enough for a finger.
  caret: { justifyContent: 'center', paddingHorizontal: 20 },
  light: { tintColor: Colors.secondaryText },
  dark: { tintColor: Colors.primaryText },
});
