import { type RefObject, useState } from 'react';
import { debounce } from '@/core/utils/debounce';
import { useLatestRef } from './useLatestRef';

type ToggledSheet = { snapToIndex: (index: number) => void; expand: () => void; close: () => void };
export type SheetAction = 'open' | 'full_extend' | 'close' | (string & {});

const repeatMs = 100;

// One function that opens, extends and closes a screen's own sheet; taps in quick succession count once.
export const useToggleBottomSheet = <Content>(
  sheet: RefObject<ToggledSheet | null>,
  setContent: (content: Content) => void,
  initialContent: Content,
): ((action: SheetAction) => void) => {
  const latest = useLatestRef({ sheet, setContent, initialContent });
  const [toggle] = useState(() => {
    const run = (action: SheetAction) => {
      const now = latest.current;
      if (action === 'open') return now.sheet.current?.snapToIndex(0);
      if (action === 'full_extend') return now.sheet.current?.expand();
      now.setContent(now.initialContent);
      now.sheet.current?.close();
    };
    const runOnce = debounce(run, repeatMs, { leading: true, trailing: false });
    let last: SheetAction | undefined;
    return (action: SheetAction) => {
      // A sheet reports "close" by itself when it has slid down. That isn't a tap, so a tap that follows may open it at
      // once.
      if (action === 'open' && last === 'close') runOnce.cancel();
      last = action;
      runOnce(action);
    };
  });
  return toggle;
};
