/*
 * Draws the labelled lines that the projection works out for a view, as thin absolutely placed
 * boxes over the parent. Labels serve as keys, so they must differ within one direction.
 */
import { StyleSheet, Text, View } from 'react-native';
import { gridLines, type MapView } from './projection';

export const MapGrid = ({ view }: { view: MapView }) => (
  <>
    {gridLines(view, 'latitude').map(({ pixels, label }) => (
      <View key={label} style={[styles.across, { top: pixels }]}>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
    {gridLines(view, 'longitude').map(({ pixels, label }) => (
      <View key={label} style={[styles.upright, { left: pixels }]}>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </>
);

/**
 * Touches pass through the lines, so the surface that holds the grid receives the drag.
 */
const line = { position: 'absolute', pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  across: { ...line, start: 0, end: 0, borderTopWidth: 1, borderTopColor: '#c9d3dc' },
  upright: { ...line, top: 0, bottom: 0, borderStartWidth: 1, borderStartColor: '#c9d3dc', justifyContent: 'flex-end' },
  label: { fontSize: 11, color: '#5c6b78', padding: 3 },
});
