import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';

export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  /** As wide as people read, also on a tablet. */
  timeline: { padding: 16, width: '100%', maxWidth: 640, alignSelf: 'center' },
});
