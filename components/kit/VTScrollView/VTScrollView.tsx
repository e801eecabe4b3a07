import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, type ScrollViewInstance } from 'react-native';

export type VTScrollViewProps = Omit<ScrollViewProps, 'scrollViewRef'> & { scrollViewRef?: Ref<ScrollViewInstance> };

// A press reaches its button also while a keyboard is open; one beside all buttons closes the keyboard.
export const VTScrollView = ({ scrollViewRef, ...rest }: VTScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...rest} ref={scrollViewRef} />
);
