import type { StyleProp, ViewStyle } from 'react-native';

export type PDFViewProps = {
  uri: string;
  style: StyleProp<ViewStyle>;
  // From 0 to 1 while the document loads; "done" once it shows.
  onProgress: (fraction: number) => void;
  onDone: () => void;
  onError: (error: unknown) => void;
};
