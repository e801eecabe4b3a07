import type { ViewProps } from 'react-native';

// A press beside a field leaves its focus alone here.
export const keepFieldFocus: ViewProps = {};
