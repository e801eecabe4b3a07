// Measures that the pages of the sensor settings share.
import { StyleSheet } from 'react-native';

export const smallPadding = 4;
export const normalPadding = 10;
export const largePadding = 16;

export const pageStyles = StyleSheet.create({
  /** Wide screens leave the sides free: lines stay short enough to be read. */
  column: { flex: 1, width: '100%', maxWidth: 760, alignSelf: 'center' },
  page: { width: '100%', maxWidth: 760, alignSelf: 'center', paddingVertical: largePadding, gap: largePadding },
  fields: { paddingHorizontal: largePadding, gap: largePadding },
  save: { width: 125, alignSelf: 'center', marginTop: normalPadding },
});
