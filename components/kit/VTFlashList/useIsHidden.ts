import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useIsInHiddenPane } from '@/components/kit/VTPane/VTPane';

/** Browsers give no size to screens that aren't on top. */
export const useIsHidden = (): boolean => {
  const isOnTop = useSafeIsFocused();
  const isInHiddenPane = useIsInHiddenPane();
  return isInHiddenPane || !isOnTop;
};
