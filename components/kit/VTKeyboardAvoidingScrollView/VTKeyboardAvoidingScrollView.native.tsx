import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import type { VTScrollViewProps } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';

// Holds what belongs to a field: its error, a check box, the button that sends it.
const roomBelowField = 120;

/** For contents with fields: the one that is filled in stays above the keyboard, and its button with it. */
export const VTKeyboardAvoidingScrollView = ({ scrollViewRef, ...rest }: VTScrollViewProps) => (
  <VTView style={styles.fill}>
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={roomBelowField}
      {...rest}
      ref={scrollViewRef as Ref<KeyboardAwareScrollViewRef>}
    />
  </VTView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
