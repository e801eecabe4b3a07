// What people write about one alarm, among what happened to it.
import type { ChatMessage } from '@/components/kit/Chat/types';
import { VTChat } from '@/components/kit/Chat/VTChat';
import { VTChatBubble } from '@/components/kit/Chat/VTChatBubble';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import type { ScreenProps } from '@/core/navigation';
import { AlarmPhase } from '@/core/records/alarm';
import { AlarmNotesBubbleCustomView, AlarmNotesCustomChatBubble, AlarmNotesEmptyChatView } from './components/views';
import { pictureOf } from './pictureOf';
import { useNotes } from './useNotes';

/**
 * Joins useNotes, which supplies the messages and the sending, to the shared chat. The screen
 * itself decides when writing is possible and how bubbles look: analyst's words and closures carry
 * isCustom and become cards, while the rest use the common bubble, with attachments drawn by the
 * custom view.
 */
export const AlarmNotesScreen = (screen: ScreenProps<'AlarmNotesScreen'>) => {
  const { navigation, route } = screen;
  useLeaveWithOrganisation(screen);
  useAskedLeave(() => navigation.goBack());
  const { alarmName, selectedAlarmPhase } = route.params;
  const { messages, latestStatus, currentUserId, draft, send, isUnlisted, isUnread, read } = useNotes(route.params);
  // A historical alarm closes the input for everybody. Its explanation also comes first when the
  // user is not listed either.
  const isHistorical = selectedAlarmPhase === AlarmPhase.HISTORICAL;
  // A note needs its writer's id.
  const canSend = currentUserId !== '' && latestStatus !== 'PROGRESS' && latestStatus !== 'REFRESHING';
  // Attachments for which pictureOf finds no picture are ignored. The viewer is addressed through
  // AlarmsStack, where it is wrapped to leave with the organisation.
  const openPicture = (message: ChatMessage) => {
    const picture = pictureOf(message);
    if (picture) navigation.navigate('AlarmsStack', { screen: 'DeviceImagesScreen', params: picture });
  };
  // isTyping is on while the user's id is unknown, while notes are loading and while a sent note
  // awaits its outcome. The empty view gets a retry only when something could not be read; without
  // it, that view chooses between spinner and invitation.
  return (
    <VTSafeAreaView>
      <VTChat
        header={{ title: 'Alarm Notes', subtitle: alarmName, isMenu: false }}
        messages={messages}
        currentUserId={currentUserId}
        onSend={send}
        draft={draft}
        isTyping={!canSend}
        enableUserNameAvatar
        allowFileAttachment
        inputVisibility={{
          disabled: isHistorical || isUnlisted,
          disabledText: isHistorical
            ? 'Historical alarms notes cannot be edited.'
            : 'Only users of this organization can read and write notes.',
        }}
        renderChatEmpty={() => <AlarmNotesEmptyChatView onRetry={isUnread ? read : undefined} />}
        renderBubble={bubble =>
          bubble.currentMessage.isCustom ? (
            <AlarmNotesCustomChatBubble message={bubble.currentMessage} />
          ) : (
            <VTChatBubble chatBubbleProps={bubble} enableUserNameAvatar />
          )
        }
        renderCustomView={bubble => <AlarmNotesBubbleCustomView {...bubble} onImagePress={openPicture} />}
      />
    </VTSafeAreaView>
  );
};
