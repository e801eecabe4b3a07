import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native-gesture-handler';

/** Android would give the finger to the sheet around a wheel, which drags it: this one keeps what it has begun. */
export const WheelScroll = (props: ComponentProps<typeof ScrollView>) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} />
);
