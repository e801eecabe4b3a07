// The spacing that all settings forms share.
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';

/**
 * Bottom margin of a row with isSmall; the other rows use vaNormalPadding.
 */
export const vaSmallPadding = 4;
export const vaNormalPadding = 10;

export const SettingRow = ({ children, isSmall }: { children: ReactNode; isSmall?: boolean }) => (
  <VTView style={{ marginBottom: isSmall ? vaSmallPadding : vaNormalPadding }}>{children}</VTView>
);

/**
 * Passes no isSmall to its row, so a pair has 10 below it.
 */
export const TwoSettings = ({ left, right }: { left: ReactNode; right: ReactNode }) => (
  <SettingRow>
    <VTHStack style={styles.pair}>
      <VTView style={styles.half}>{left}</VTView>
      <VTView style={styles.half}>{right}</VTView>
    </VTHStack>
  </SettingRow>
);

/**
 * Two halves of 46% leave 8%, which space-between turns into the gap. With flex-end, fields of
 * unequal height still line up at the bottom.
 */
const styles = StyleSheet.create({
  pair: { justifyContent: 'space-between', alignItems: 'flex-end' },
  half: { width: '46%' },
});
