import type { LayoutChangeEvent } from 'react-native';

/** Reports how far down a view lies in its parent, whenever that changes. */
export const usePlace = (report: (y: number) => void) => ({
  onLayout: ({ nativeEvent }: LayoutChangeEvent) => report(nativeEvent.layout.y),
});
