// The library's buttons lie in frames that are buttons too, and its backdrop is one even while it can't be seen:
// the Tab key passes them by.
import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

export const FabReach = ({ isOpen = false }: { isOpen?: boolean }) => {
  const before = useRef<ViewInstance>(null);
  useEffect(() => {
    const group = (before.current as unknown as HTMLElement | null)?.nextElementSibling;
    const backdrop = group?.firstElementChild;
    if (backdrop instanceof HTMLElement) backdrop.tabIndex = isOpen ? 0 : -1;
    group?.querySelectorAll<HTMLElement>('[data-testid$="-container"]').forEach(frame => (frame.tabIndex = -1));
  });
  return <View ref={before} />;
};
