import { useCallback, useRef, useState } from 'react';
import { ScrollLockButton } from '@/components/kit/ChartButtons/ChartButtons';
import type { GestureStatus } from '@/components/webview/contracts/trendline';

/** Two fingers on a chart zoom it, so the screen behind must hold still; the user can also hold it by a button. */
export const useWebviewScreenScrollLock = () => {
  const [isScrollEnabled, setIsScrollEnabled] = useState(true);
  const isHeldByUser = useRef(false);
  const handleAutoScrollLockEventFromWebViewApp = useCallback(({ status }: GestureStatus) => {
    if (status === 'touching') setIsScrollEnabled(false);
    else if (status === 'touch_end' && !isHeldByUser.current) setIsScrollEnabled(true);
  }, []);
  const press = () => {
    isHeldByUser.current = isScrollEnabled;
    setIsScrollEnabled(!isScrollEnabled);
  };
  const renderScrollLockButton = (testID?: string) => (
    <ScrollLockButton isScrollEnabled={isScrollEnabled} onPress={press} testID={testID} />
  );
  return { isScrollEnabled, handleAutoScrollLockEventFromWebViewApp, renderScrollLockButton };
};
