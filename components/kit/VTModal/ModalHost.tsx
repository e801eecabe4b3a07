// Browsers stack as many layers as they are given.
import { type ReactNode, useEffect } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { coverSide, notePress, notePressing, useCoveredPlace } from './secondPress';

const note = ({ type, clientX, clientY }: PointerEvent) => {
  notePressing(type === 'pointerdown');
  notePress(clientX, clientY);
};
const pressEvents = ['pointerdown', 'pointerup', 'pointercancel'] as const;

const PressCover = () => {
  useEffect(() => {
    for (const type of pressEvents) document.addEventListener(type, note, true);
    return () => pressEvents.forEach(type => document.removeEventListener(type, note, true));
  }, []);
  const place = useCoveredPlace();
  return place ? createPortal(<View style={[styles.pressCover, place]} />, document.body) : null;
};

export const ModalHost = ({ children }: { children: ReactNode }) => (
  <>
    {children}
    <PressCover />
  </>
);

// The toolkit's dialogs lie at 9999.
const styles = StyleSheet.create({
  pressCover: {
    position: 'fixed' as ViewStyle['position'],
    width: coverSide,
    height: coverSide,
    zIndex: 10_000,
  },
});
