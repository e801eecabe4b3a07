import type { ReactNode, Ref } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle, type ViewInstance } from 'react-native';

export type VTViewProps = Pick<
  ViewProps,
  'pointerEvents' | 'onLayout' | 'onStartShouldSetResponder' | 'removeClippedSubviews'
> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  viewRef?: Ref<ViewInstance>;
  testID?: string;
};

export const VTView = ({ children, style, backgroundColor, viewRef, testID, ...rest }: VTViewProps) => (
  <View
    {...rest}
    ref={viewRef}
    style={[backgroundColor ? { backgroundColor } : null, style]}
    testID={testID}
    aria-label={testID}
  >
    {children}
  </View>
);
