import { useEffect, useRef, useState } from 'react';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import type { ChatList, ChatMessage } from '@/components/kit/Chat/types';
import { isTablet } from '@/components/theme/metrics';
import { useDrawerState } from '@/core/drawerState';

/** Wait this long before scrolling, because the phone may still be turning back to portrait. */
const scrollBackMs = 1000;

/** Shows one answer over the whole chat: phones turn to landscape for it, tablets fold their sidebar. */
const useCover = (opened: ChatMessage | undefined, rotate: () => void) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const [isTabletOpen, setTabletOpen] = useState(false);
  const { isDrawerOpen, setIsDrawerOpen } = useDrawerState(state => state);
  // A user who unfolds the sidebar wants to leave the answer.
  if (isTabletOpen && isDrawerOpen) setTabletOpen(false);

  const cover = () => {
    if (!isTablet) return rotate();
    setIsDrawerOpen(false);
    setTabletOpen(true);
  };
  const uncover = () => setTabletOpen(false);
  useBackKeyOfCover(isTabletOpen, uncover);
  return { covering: (isTablet ? isTabletOpen : isLandscape) ? opened : undefined, cover, uncover };
};

/** One answer over everything else, and the way back to its message. */
export const useFullScreen = (messages: readonly ChatMessage[], rotate: () => void) => {
  const chatRef = useRef<ChatList>(null);
  const latestMessages = useLatestRef(messages);
  const [opened, setOpened] = useState<ChatMessage>();
  const { covering, cover, uncover } = useCover(opened, rotate);

  useEffect(() => {
    if (!covering) return;
    const scrollBack = () => {
      const index = latestMessages.current.findIndex(({ _id }) => _id === covering._id);
      if (index >= 0) chatRef.current?.scrollToIndex({ index, animated: false, viewOffset: 10 });
    };
    return () => void setTimeout(scrollBack, scrollBackMs);
  }, [covering, latestMessages]);

  const open = (message: ChatMessage) => {
    setOpened(message);
    cover();
  };
  return { chatRef, covering, open, exit: uncover };
};
