import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

export type VTHStackProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  pointerEvents?: ViewProps['pointerEvents'];
};

export const VTHStack = ({ children, style, pointerEvents }: VTHStackProps) => (
  <View pointerEvents={pointerEvents} style={[styles.row, style]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
