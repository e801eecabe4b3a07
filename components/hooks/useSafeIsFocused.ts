import { useEffect, useState } from 'react';
import { useSafeNavigation } from './useSafeNavigation';

// Outside a navigator a component always counts as focused.
export const useSafeIsFocused = (): boolean => {
  const navigation = useSafeNavigation();
  const [isFocused, setIsFocused] = useState(() => navigation?.isFocused() ?? true);
  useEffect(() => {
    if (!navigation) return;
    setIsFocused(navigation.isFocused());
    const stops = [navigation.addListener('focus', () => setIsFocused(true)), navigation.addListener('blur', () => setIsFocused(false))];
    return () => stops.forEach(stop => stop());
  }, [navigation]);
  return isFocused;
};
