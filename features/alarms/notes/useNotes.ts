// Reads and writes the notes of the alarm on screen.
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ChatAttachment, ChatDraft } from '@/components/kit/Chat/types';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { usePreviousState } from '@/components/hooks/usePreviousState';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { clearAppMediaCache } from '@/core/documents/files';
import type { AlarmNotesParams } from '../routes';
import { selectAlarmNotes } from '../selectors';
import { AlarmNotesActions } from './actions';
import { useNotesUser } from './useNotesUser';

const { fetchAlarmNotes, resetAlarmNotes, sendAlarmNote } = AlarmNotesActions;

interface SentNote extends ChatDraft {
  timestamp: number;
}

export const useNotes = ({ alarmId, selectedAlarmPhase }: AlarmNotesParams) => {
  const dispatch = useAppDispatch();
  const { slug: current } = useSlugContext();
  // The alarm belongs to the organisation in which it was opened, also while this screen closes with it.
  const [slug] = useState(current);
  const { currentUserId, currentUserName, isUnlisted, areUsersUnread, readUsers } = useNotesUser();
  const { chatState, unsentTimestamp } = useAppSelector(selectAlarmNotes);
  const { latestStatus } = chatState;

  useEffect(
    () => () => {
      dispatch(resetAlarmNotes());
      void clearAppMediaCache();
    },
    [dispatch],
  );

  const read = useCallback(() => {
    if (slug && currentUserId) dispatch(fetchAlarmNotes({ slug, alarmId, currentUserId, selectedAlarmPhase }));
  }, [dispatch, slug, alarmId, currentUserId, selectedAlarmPhase]);
  useEffect(read, [read]);
  // If only a note could not be sent, the notes themselves have been read.
  const areNotesUnread = latestStatus === 'ERROR' && unsentTimestamp === undefined;

  const readAgain = useLatestRef(() => {
    // While a note is being sent there is no need: the notes are read again after it anyway.
    if (!slug || !currentUserId || latestStatus === 'REFRESHING') return;
    dispatch(reloading(fetchAlarmNotes({ slug, alarmId, currentUserId, selectedAlarmPhase })));
  });
  useReadAgain(() => readAgain.current(), useSafeIsFocused());

  const statusBefore = usePreviousState(latestStatus);
  useEffect(() => {
    if (latestStatus === 'SUCCESS' && statusBefore === 'REFRESHING') VTHapticFeedback.tap();
  }, [latestStatus, statusBefore]);

  const [lastSent, setLastSent] = useState<SentNote>();
  const draft = lastSent?.timestamp === unsentTimestamp ? lastSent : undefined;
  const unsent = useRef<SentNote>(undefined);
  useEffect(() => {
    if (!draft) return;
    unsent.current = draft;
    // It may have arrived without its file, or without a word about it.
    readAgain.current();
  }, [draft, readAgain]);

  const send = (text: string, attachment?: ChatAttachment) => {
    if (!slug) return;
    // A note that is sent again keeps its time. The cloud then stores it once, even if the first try did arrive.
    const { current: failed } = unsent;
    const isAgain = failed?.text === text && failed.attachment?.uri === attachment?.uri;
    const timestamp = isAgain ? failed.timestamp : Date.now();
    unsent.current = undefined;
    setLastSent({ text, attachment, timestamp });
    const fileData = attachment && { uri: attachment.uri, mime: attachment.mime };
    const note = { slug, alarmId, currentUserId, currentUserName, text: attachment?.fileName ?? text, timestamp };
    dispatch(sendAlarmNote({ ...note, ...(fileData && { fileData }) }));
  };
  return {
    ...chatState,
    currentUserId,
    draft,
    send,
    isUnlisted,
    isUnread: areNotesUnread || areUsersUnread || isUnlisted,
    read: areUsersUnread || isUnlisted ? readUsers : read,
  };
};
