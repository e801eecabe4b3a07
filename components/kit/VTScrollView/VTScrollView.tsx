import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export type VTScrollViewProps = Omit<ScrollViewProps, 'scrollViewRef'> & { scrollViewRef?: Ref<ScrollView> };

export const VTScrollView = ({ scrollViewRef, ...rest }: VTScrollViewProps) => (
  <ScrollView {...rest} ref={scrollViewRef} />
);
