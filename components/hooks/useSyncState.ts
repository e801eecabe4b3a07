import { type Dispatch, type SetStateAction, useState } from 'react';

// Local state that starts again from its source whenever the source changes.
export const useSyncState = <Value>(source: Value): [Value, Dispatch<SetStateAction<Value>>] => {
  const [state, setState] = useState(() => source);
  const [lastSource, setLastSource] = useState(() => source);
  if (!Object.is(lastSource, source)) {
    setLastSource(() => source);
    setState(() => source);
  }
  return [Object.is(lastSource, source) ? state : source, setState];
};
