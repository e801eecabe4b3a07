// A group of the sidebar: it opens by itself while one of its options is the current place.
import { memo, useState } from 'react';
import { Animated, type ImageSourcePropType, StyleSheet, TouchableOpacity } from 'react-native';
import { SidebarRowContent } from '@/components/kit/SidebarItem/SidebarRowContent';
import {
  defaultActiveOpacity,
  defaultIconHeight,
  menuHeight,
  optionHeight,
} from '@/components/kit/SidebarItem/sidebarMetrics';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { unreachable, unreachableOnceGone } from '@/components/theme/unreachable';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { SidebarOptionRow } from './SidebarOptionRow';
import { SidebarTimeline } from './SidebarTimeline';
import type { SidebarOption } from './types';
import { useOpenness } from './useOpenness';

type ExpandableSidebarItemProps = {
  menuTitle: string;
  menuIconSource: ImageSourcePropType;
  /** Taken once: a group whose options change needs a new key. The same list each time saves drawing the group again. */
  options: readonly SidebarOption[];
  /** -1: none. */
  activeOptionIndex: number;
  iconHeight?: number;
  /**
   * Names the group and is also the first part of each option row's test id.
   */
  testID: string;
};

/**
 * Keeps whether the group is open. A press on the header flips it, but the next change of the
 * active option decides anew and overrides what the user chose.
 */
const useExpanded = (activeOptionIndex: number) => {
  const [known, setKnown] = useState(activeOptionIndex);
  const [isExpanded, setIsExpanded] = useState(activeOptionIndex !== -1);
  // Setting state while rendering makes React repeat this render before it draws the children, so
  // the old state isn't shown for a frame. Storing the new index in known ends the repetition.
  // Going from -1 to 2 opens the group, from 2 to 3 opens it again even if the user had closed it,
  // and from 2 to -1 closes it.
  if (known !== activeOptionIndex) {
    setKnown(activeOptionIndex);
    setIsExpanded(activeOptionIndex !== -1);
  }
  return { isExpanded, toggle: () => setIsExpanded(!isExpanded) };
};

/**
 * The open state turns into one animated value, openness, which drives both the height of the
 * option list and the time line, so the two move together. Closed options stay mounted and are
 * only made unreachable, which lets them slide shut instead of vanishing.
 */
const Group = (props: ExpandableSidebarItemProps) => {
  const { menuTitle, menuIconSource, activeOptionIndex, iconHeight = defaultIconHeight, testID } = props;
  // There is no setter, so the first list stays for the life of the group. Rows, computed height
  // and time line all read this copy and therefore agree on the number of options.
  const [options] = useState(props.options);
  const { isExpanded, toggle } = useExpanded(activeOptionIndex);
  const openness = useOpenness(isExpanded);
  return (
    <VTView style={styles.group} testID={testID}>
      <TouchableOpacity
        activeOpacity={defaultActiveOpacity}
        style={styles.header}
        onPress={toggle}
        accessibilityRole="button"
        aria-expanded={isExpanded}
      >
        <SidebarRowContent menuTitle={menuTitle} menuIconSource={menuIconSource} iconHeight={iconHeight} />
        {options.length > 0 ? (
          <VTExpandCollapseArrow type="caret" state={isExpanded ? 'expanded' : 'collapsed'} style={styles.caret} />
        ) : null}
      </TouchableOpacity>
      {/* All options have the same height, so it is computed: measuring fails while the sidebar is being drawn. */}
      <Animated.View
        style={[
          styles.options,
          unreachableOnceGone,
          isExpanded ? null : unreachable.style,
          { height: Animated.multiply(openness, optionHeight * options.length) },
        ]}
        pointerEvents={isExpanded ? 'auto' : 'none'}
        aria-hidden={!isExpanded}
      >
        {options.map((option, index) => (
          <SidebarOptionRow
            key={option.name}
            option={option}
            isActive={index === activeOptionIndex}
            testID={convertToUpperCaseAndReplace(`${testID}/${option.name}`)}
          />
        ))}
      </Animated.View>
      <SidebarTimeline optionCount={options.length} openness={openness} iconHeight={iconHeight} />
    </VTView>
  );
};

/**
 * The props are compared shallowly, so a new options array draws the group again even though its
 * contents are ignored.
 */
export const ExpandableSidebarItem = memo(Group);

const styles = StyleSheet.create({
  group: { marginTop: 4, marginBottom: 14 },
  header: { height: menuHeight, marginBottom: -10, paddingEnd: 40, flexDirection: 'row', alignItems: 'center' },
  options: { overflow: 'hidden' },
  caret: { position: 'absolute', end: 24, tintColor: Colors.background },
});
