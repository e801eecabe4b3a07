import { type RefObject, useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';

type RowProps = ViewProps & { index: number };

/** Rows tell their size a moment after they were drawn, and the list breaks when one tells it that has gone since. */
const rowWithin = (count: RefObject<number>) =>
  function ListRow({ index, onLayout, ...view }: RowProps) {
    const tellSize: ViewProps['onLayout'] = event => {
      if (index < count.current) onLayout?.(event);
    };
    return <View {...view} onLayout={tellSize} />;
  };

/** What a list of so many rows draws each of them in. */
export const useListRow = (count: number) => {
  const latest = useLatestRef(count);
  const [ListRow] = useState(() => rowWithin(latest));
  return ListRow;
};
