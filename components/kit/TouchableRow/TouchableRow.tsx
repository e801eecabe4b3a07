// A row that takes presses and holds buttons of its own. To screen readers of iPhones it is one element, and what lies
// inside doesn't exist: there the row offers its buttons as actions. Elsewhere each button is reached by itself.
import { type ComponentType, createContext, useCallback, useContext, useEffect, useState } from 'react';
import { Platform, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { useIsScreenReaderOn } from '@/components/hooks/useIsScreenReaderOn';
import { useLatestRef } from '@/components/hooks/useLatestRef';

type RowButton = { name: string; press: () => void };

const RowContext = createContext<((button: RowButton) => () => void) | undefined>(undefined);

const RowWithActions = ({ children, ...props }: TouchableOpacityProps) => {
  const [buttons, setButtons] = useState<readonly RowButton[]>([]);
  const offer = useCallback((button: RowButton) => {
    setButtons(now => [...now, button]);
    return () => setButtons(now => now.filter(other => other !== button));
  }, []);
  // Each row is drawn once more for its buttons: long lists spare that while nobody listens.
  const isRead = useIsScreenReaderOn();
  return (
    <TouchableOpacity
      {...props}
      accessibilityActions={buttons.map(({ name }) => ({ name, label: name }))}
      onAccessibilityAction={({ nativeEvent }) => buttons.find(({ name }) => name === nativeEvent.actionName)?.press()}
    >
      <RowContext value={isRead ? offer : undefined}>{children}</RowContext>
    </TouchableOpacity>
  );
};

const useOffer = (name: string | undefined, press: (() => void) | undefined) => {
  const offer = useContext(RowContext);
  const latest = useLatestRef(press);
  const isOffered = Boolean(press);
  useEffect(
    () => (name && isOffered ? offer?.({ name, press: () => latest.current?.() }) : undefined),
    [offer, name, isOffered, latest],
  );
};

const isIos = Platform.OS === 'ios';

export const TouchableRow: ComponentType<TouchableOpacityProps> = isIos ? RowWithActions : TouchableOpacity;

/** For each button that may stand in such a row. Without a press it takes none now. */
export const useRowButton: typeof useOffer = isIos ? useOffer : () => undefined;
