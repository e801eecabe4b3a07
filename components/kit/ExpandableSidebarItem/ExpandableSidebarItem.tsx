// A group of the sidebar: it opens by itself while one of its options is the current place.
import { useState } from 'react';
import { type ImageSourcePropType, StyleSheet, TouchableOpacity } from 'react-native';
import Collapsible from 'react-native-collapsible';
import { SidebarRowContent } from '@/components/kit/SidebarItem/SidebarRowContent';
import { defaultActiveOpacity, defaultIconHeight, menuHeight } from '@/components/kit/SidebarItem/sidebarMetrics';
import { VTExpandCollapseArrow } from '@/components/kit/VTExpandCollapseArrow/VTExpandCollapseArrow';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { SidebarOptionRow } from './SidebarOptionRow';
import { SidebarTimeline } from './SidebarTimeline';
import type { SidebarOption } from './types';

export type ExpandableSidebarItemProps = {
  menuTitle: string;
  menuIconSource: ImageSourcePropType;
  /** Taken once: a group whose options change needs a new key. */
  options: readonly SidebarOption[];
  /** -1: none. */
  activeOptionIndex: number;
  iconHeight?: number;
  testID: string;
};

const useExpanded = (activeOptionIndex: number) => {
  const [known, setKnown] = useState(activeOptionIndex);
  const [isExpanded, setIsExpanded] = useState(activeOptionIndex !== -1);
  if (known !== activeOptionIndex) {
    setKnown(activeOptionIndex);
    setIsExpanded(activeOptionIndex !== -1);
  }
  return { isExpanded, toggle: () => setIsExpanded(!isExpanded) };
};

export const ExpandableSidebarItem = (props: ExpandableSidebarItemProps) => {
  const { menuTitle, menuIconSource, activeOptionIndex, iconHeight = defaultIconHeight, testID } = props;
  const [options] = useState(props.options);
  const { isExpanded, toggle } = useExpanded(activeOptionIndex);
  return (
    <VTView style={styles.group} testID={testID}>
      <TouchableOpacity activeOpacity={defaultActiveOpacity} style={styles.header} onPress={toggle} accessibilityRole="button" aria-expanded={isExpanded}>
        <SidebarRowContent menuTitle={menuTitle} menuIconSource={menuIconSource} iconHeight={iconHeight} />
        {options.length > 0 ? (
          <VTExpandCollapseArrow type="caret" state={isExpanded ? 'expanded' : 'collapsed'} style={styles.caret} />
        ) : null}
      </TouchableOpacity>
      <Collapsible collapsed={!isExpanded} duration={expandCollapseAnimationDuration}>
        {options.map((option, index) => (
          <SidebarOptionRow
            key={option.name}
            option={option}
            isActive={index === activeOptionIndex}
            testID={convertToUpperCaseAndReplace(`${testID}/${option.name}`)}
          />
        ))}
      </Collapsible>
      <SidebarTimeline optionCount={options.length} isExpanded={isExpanded} iconHeight={iconHeight} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  group: { marginTop: 4, marginBottom: 14 },
  header: { height: menuHeight, marginBottom: -10, paddingEnd: 40, flexDirection: 'row', alignItems: 'center' },
  caret: { position: 'absolute', end: 24, tintColor: Colors.background },
});
