import { useEffect, useState } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

// A key that changes each time the screen loses focus: what carries it is built anew and never outlives its screen open.
export const useUpdateKeyWhenOutOfFocus = (): number => {
  const navigation = useSafeNavigation();
  const [key, setKey] = useState(0);
  useEffect(() => navigation?.addListener('blur', () => setKey(last => last + 1)), [navigation]);
  return key;
};
