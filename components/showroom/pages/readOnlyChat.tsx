// What a chat shows before its first message, where nothing can be written.
import { VTChat } from '@/components/kit/Chat/VTChat';
import { VTChatEmptyChatViewBase } from '@/components/kit/Chat/VTChatEmptyChatViewBase';
import { VTText } from '@/components/kit/VTText/VTText';

export const ReadOnlyChatPage = () => (
  <VTChat
    header={{ title: 'Alarm Notes', isMenu: false }}
    messages={[]}
    currentUserId={1}
    onSend={() => undefined}
    isTyping={false}
    renderBubble={() => null}
    renderChatEmpty={() => (
      <VTChatEmptyChatViewBase>
        <VTText>No notes were written</VTText>
      </VTChatEmptyChatViewBase>
    )}
    inputVisibility={{ disabled: true, disabledText: 'Historical alarms notes cannot be edited.' }}
  />
);
