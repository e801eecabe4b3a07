import { StyleSheet } from 'react-native';

export const fieldScreenStyles = StyleSheet.create({
  screen: { flex: 1 },
  /** As wide as people read, also on a tablet. The steps stand in a view of their own, on whose edge their lines lie. */
  timeline: { padding: 16, width: '100%', maxWidth: 640, alignSelf: 'center' },
});
