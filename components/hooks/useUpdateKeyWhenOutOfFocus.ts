import { useEffect, useState } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

// A key that changes each time the screen loses focus: a menu or tooltip that carries it is built anew, so it can't stay open when its screen is left.
export const useUpdateKeyWhenOutOfFocus = (): number => {
  const navigation = useSafeNavigation();
  const [key, setKey] = useState(0);
  useEffect(() => navigation?.addListener('blur', () => setKey(last => last + 1)), [navigation]);
  return key;
};
