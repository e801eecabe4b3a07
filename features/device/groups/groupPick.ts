// Which group the user picked travels as an event: the picker lies in a sheet above the screen that asked.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { appEvent, nativeEventEmitter } from '@/core/config/events';

export interface GroupPick {
  /** "" is the top of the tree. */
  fqdgPath: string;
  selectedGroupName: string;
  selectedOrgName: string;
  selectedGroupId: string;
}

const eventMoveToGroupSelection = appEvent<GroupPick>('event.moveToGroupSelection');

export const nothingPicked: GroupPick = {
  fqdgPath: '',
  selectedGroupName: '',
  selectedOrgName: '',
  selectedGroupId: '',
};

export const announcePick = (pick: GroupPick): void => nativeEventEmitter.emit(eventMoveToGroupSelection, pick);

export const useGroupPicks = (onPick: (pick: GroupPick) => void): void => {
  const latest = useLatestRef(onPick);
  useEffect(() => {
    const hear = (pick: GroupPick) => latest.current(pick);
    nativeEventEmitter.addListener(eventMoveToGroupSelection, hear);
    // Removes only this listener, because other open forms listen for the same event.
    return () => nativeEventEmitter.removeListener(eventMoveToGroupSelection, hear);
  }, [latest]);
};
