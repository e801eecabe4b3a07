import { useLayoutEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

type RowProps = ViewProps & { index: number };

/** Rows tell their size a moment after they were drawn, and the list breaks when one tells it that has gone since. */
const makeListRow = () => {
  let count = 0;
  const ListRow = ({ index, onLayout, ...view }: RowProps) => {
    const tellSize: ViewProps['onLayout'] = event => {
      if (index < count) onLayout?.(event);
    };
    return <View {...view} onLayout={tellSize} />;
  };
  const setCount = (now: number) => void (count = now);
  return { ListRow, setCount };
};

/** What a list of so many rows draws each of them in. */
export const useListRow = (count: number) => {
  const [{ ListRow, setCount }] = useState(makeListRow);
  // At once: a size that was on its way comes ahead of ordinary effects.
  useLayoutEffect(() => setCount(count), [setCount, count]);
  return ListRow;
};
