// A notes chat with every kind of message; each answer takes a moment.
import { useState } from 'react';
import { VTChat } from '@/components/kit/Chat/VTChat';
import { VTChatBubble } from '@/components/kit/Chat/VTChatBubble';
import { VTChatEmptyChatViewBase } from '@/components/kit/Chat/VTChatEmptyChatViewBase';
import { VTChatImageView } from '@/components/kit/Chat/VTChatImageView';
import { VTHorizontalPDFView } from '@/components/kit/Chat/VTHorizontalPDFView';
import type { ChatAttachment, ChatBubbleProps, ChatMessage } from '@/components/kit/Chat/types';
import { VTText } from '@/components/kit/VTText/VTText';

/**
 * This _id is passed to the chat as currentUserId, which marks whose messages are one's own.
 */
const me = { _id: 1, name: 'Ada Admin' };
const ben = { _id: 2, name: 'Ben Installer' };
/**
 * Counts back from a fixed noon in local time, where month 11 is December. at(60) is thus 11:00
 * that day, and at(1500) is 25 hours back, on the day before. Messages sent on the page use the
 * real clock instead.
 */
const at = (minutesAgo: number) => new Date(2026, 11, 22, 12).getTime() - minutesAgo * 60_000;
/**
 * The encoding is needed because the colours contain '#', which would otherwise end the data of
 * the URL and start a fragment.
 */
const picture = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 5"><rect width="8" height="5" fill="#9fc3e6"/><circle cx="4" cy="2.5" r="1.5" fill="#2e639e"/></svg>')}`;

/**
 * Written oldest first, with ids from 1 to 10 without a gap. ChatPage reverses the list and
 * numbers new messages by its length, so a gap or an extra id here could lead to a duplicate
 * later.
 */
const samples: ChatMessage[] = [
  { _id: 1, user: ben, createdAt: at(1500), text: 'Bearing is warm again, I have a look tomorrow.' },
  { _id: 2, user: ben, createdAt: at(1499), text: 'Spare part is ordered.' },
  { _id: 3, user: me, createdAt: at(1400), text: 'Thanks!' },
  { _id: 4, user: ben, createdAt: at(60), isEvent: true, text: 'Ben Installer changed the status to In Progress' },
  {
    _id: 5,
    user: ben,
    createdAt: at(50),
    text: 'Report.pdf',
    pdfData: { downloadLink: 'http://127.0.0.1/report.pdf?a=1' },
  },
  { _id: 6, user: ben, createdAt: at(40), imageData: { url: picture } },
  {
    _id: 7,
    user: me,
    createdAt: at(30),
    text: 'Manual.pdf',
    pdfData: { downloadLink: 'http://127.0.0.1/manual.pdf?a=1' },
  },
  {
    _id: 8,
    user: ben,
    createdAt: at(20),
    text: 'Two sources say so.',
    multiPDFSourcesWithMarkdown: {
      markdownString: '**Two** sources',
      pdfSources: [{ downloadLink: 'http://127.0.0.1/source.pdf?a=1', thumbnailURL: picture }],
    },
  },
  { _id: 9, user: ben, createdAt: at(10), failure: 'warning', text: 'Nothing was found for this machine.' },
  { _id: 10, user: ben, createdAt: at(5), failure: 'error' },
];

/**
 * An image wins over PDF sources. Of the sources the first alone is shown, and a message with
 * none, or with an empty list, gives null. Messages 5 and 7 also end in null, since pdfData isn't
 * looked at here.
 */
const renderCustomView = (props: ChatBubbleProps) => {
  const { currentMessage: message, position } = props;
  if (message.imageData)
    return <VTChatImageView type="image" currentMessage={message} enableUserNameAvatar={position === 'left'} />;
  const source = message.multiPDFSourcesWithMarkdown?.pdfSources[0];
  return source ? <VTHorizontalPDFView currentMessagePDFData={source} /> : null;
};

const answerAfterMs = 1500;

export const ChatPage = () => {
  // Newest first, the order in which add puts new messages in front. The copy is needed because
  // reverse works in place: without it the shared samples would be flipped, and the next visit
  // would show them the wrong way round.
  const [messages, setMessages] = useState<ChatMessage[]>(() => [...samples].reverse());
  const [isTyping, setIsTyping] = useState(false);
  // The id is taken inside the updater, where the list is the current one. That matters for the
  // delayed answer: after ten samples the sent message gets 11 and its answer 12. The ids stay
  // unique as long as nothing is removed from the list.
  const add = (message: Omit<ChatMessage, '_id' | 'createdAt'>) =>
    setMessages(list => [{ ...message, _id: list.length + 1, createdAt: Date.now() }, ...list]);
  const send = (text: string, file?: ChatAttachment) => {
    // With a file its name takes the place of the text, and an image also brings its uri to be
    // shown. Without a file, or with one of another kind, the spread adds nothing.
    add({
      user: me,
      text: file?.fileName ?? text,
      ...(file?.mime.startsWith('image') && { imageData: { url: file.uri } }),
    });
    setIsTyping(true);
    setTimeout(() => {
      add({ user: ben, text: `You said: ${file?.fileName ?? text}` });
      setIsTyping(false);
    }, answerAfterMs);
  };
  return (
    <VTChat
      header={{ title: 'Alarm Notes', subtitle: 'Pump 3: high vibration', isMenu: false }}
      messages={messages}
      currentUserId={me._id}
      onSend={send}
      isTyping={isTyping}
      showTypingIndicator
      enableUserNameAvatar
      allowFileAttachment
      renderBubble={props => <VTChatBubble chatBubbleProps={props} enableUserNameAvatar />}
      renderCustomView={renderCustomView}
      renderChatEmpty={() => (
        <VTChatEmptyChatViewBase>
          <VTText>Add your notes here!</VTText>
        </VTChatEmptyChatViewBase>
      )}
    />
  );
};
