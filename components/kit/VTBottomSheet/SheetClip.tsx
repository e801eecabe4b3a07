// Browsers scroll a box that hides what overflows when something inside it gets the focus, as a closed sheet's button
// does after a dialog; the sheet would then rise too high. A box that clips stays where it is.
import { View, type ViewInstance } from 'react-native';

const clipBoxesAround = (view: ViewInstance | null): void => {
  let box = (view as unknown as HTMLElement | null)?.parentElement;
  for (; box; box = box.parentElement) if (box.style.overflow === 'hidden') box.style.overflow = 'clip';
};

export const SheetClip = () => <View ref={clipBoxesAround} />;
