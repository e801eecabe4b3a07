import { StyleSheet } from 'react-native';

export const fieldScreenStyles = StyleSheet.create({
  screen: { flex: 1 },
  /** As wide as people read, also on a tablet. */
  timeline: { padding: 16, width: '100%', maxWidth: 640, alignSelf: 'center' },
  /** Leaves room for the hint before there is a connection. */
  roomForHint: { minHeight: 260 },
});
