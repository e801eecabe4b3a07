/*
 * Draws one option of a sidebar group as a pressable row, which hands the option's own name to its
 * handler.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { defaultActiveOpacity, optionHeight } from '@/components/kit/SidebarItem/sidebarMetrics';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import type { SidebarOption } from './types';

type SidebarOptionRowProps = { option: SidebarOption; isActive: boolean; testID: string };

/**
 * Drawn again only when a prop changes: as the current place moves within a group, just the rows
 * that gain or lose isActive follow.
 */
export const SidebarOptionRow = memo(({ option, isActive, testID }: SidebarOptionRowProps) => (
  <TouchableOpacity
    activeOpacity={defaultActiveOpacity}
    style={[styles.row, isActive ? styles.active : null]}
    onPress={() => option.onPress(option.name)}
    accessibilityRole="button"
    accessibilityLabel={testID}
    testID={testID}
  >
    <VTText fontSize="h2" color={Colors.secondaryText} numberOfLines={1} ellipsizeMode="tail">
      {option.name}
    </VTText>
  </TouchableOpacity>
));

/**
 * The row must be exactly optionHeight high, because the group's open height and the dots of the
 * time line are multiples of it.
 */
const styles = StyleSheet.create({
  row: { height: optionHeight, paddingStart: 74, paddingEnd: 100, justifyContent: 'center' },
  active: { backgroundColor: Colors.sidebarActiveItem },
});
