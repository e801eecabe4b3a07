import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';

// Holds what a chat without messages shows, near the top.
export const VTChatEmptyChatViewBase = ({ children }: { children?: ReactNode }) => (
  <VTView style={styles.place}>{children}</VTView>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '20%', start: 0, end: 0, alignItems: 'center' },
});
