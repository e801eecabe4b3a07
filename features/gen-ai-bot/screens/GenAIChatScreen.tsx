// Questions about the organisation's machines, and their answers.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { openPDFViewer, VTChat, VTChatBubble, VTChatEmptyChatViewBase, VTChatImageView } from '@/components/component';
import { VTImage, VTMarkdownText, VTText, VTView } from '@/components/core';
import { useOrientation, useWebviewScreenRotation } from '@/components/hooks';
import type { ChatList, ChatMessage } from '@/components/kit/Chat/types';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation, ScreenProps } from '@/core/navigation';
import type { RootState } from '@/core/store';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GenAIBotActions } from '../actions';
import { userId } from '../answers';
import { ChartView } from './ChartView';
import { PDFSourcesExpandableView } from './PDFSourcesExpandableView';

const selectGenAIChat = (state: RootState) => state.features.genAIChat;

/** A chart, a document, or a summary with its sources, inside the bubble of an answer. */
const BubbleContent = ({ message, navigation }: { message: ChatMessage; navigation: AppNavigation }) => {
  if (message.webViewData?.enabled) return <ChartView currentMessage={message} navigation={navigation} inBubble />;
  const { pdfData, imageData, multiPDFSourcesWithMarkdown: summary } = message;
  if (pdfData || imageData)
    return (
      <VTChatImageView
        type={pdfData ? 'pdf_thumbnail' : 'image'}
        currentMessage={message}
        enableUserNameAvatar={false}
        onImagePress={() => pdfData && openPDFViewer(navigation, pdfData)}
      />
    );
  if (!summary) return null;
  return (
    <>
      <VTView style={styles.summary}>
        <VTMarkdownText content={summary.markdownString} />
      </VTView>
      <PDFSourcesExpandableView currentMessage={message} />
    </>
  );
};

const EmptyChat = () => (
  <VTChatEmptyChatViewBase>
    <VTView style={styles.frame}>
      <VTImage source={pictures.logo} style={styles.logo} />
    </VTView>
    <VTText fontWeight="semiBold" color={Colors.primaryVariant} style={styles.greeting}>
      How can I help you today?
    </VTText>
  </VTChatEmptyChatViewBase>
);

const scrollBackMs = 1000;

/** The chart that covers the chat, and the way back to its message. */
const useFullScreen = (messages: readonly ChatMessage[], rotate: () => void) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const chatRef = useRef<ChatList>(null);
  const [opened, setOpened] = useState<ChatMessage>();
  const [isTabletOpen, setTabletOpen] = useState(false);
  const [isReturning, setReturning] = useState(false);
  const isCovered = opened !== undefined && (isTablet ? isTabletOpen : isLandscape);

  useEffect(() => {
    if (isCovered || !opened || !isReturning) return;
    const scrolling = setTimeout(() => {
      const index = messages.findIndex(({ _id }) => _id === opened._id);
      if (index >= 0) chatRef.current?.scrollToIndex({ index, animated: false, viewOffset: 10 });
      setReturning(false);
    }, scrollBackMs);
    return () => clearTimeout(scrolling);
  }, [isCovered, opened, isReturning, messages]);

  const open = (message: ChatMessage) => {
    setOpened(message);
    setReturning(true);
    if (isTablet) setTabletOpen(true);
    else rotate();
  };
  return { chatRef, covering: isCovered ? opened : undefined, open, exit: () => setTabletOpen(false) };
};

export const GenAIChatScreen = ({ navigation }: ScreenProps<'GenAIChatScreen'>) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { messages, latestStatus } = useAppSelector(selectGenAIChat);
  const rotation = useWebviewScreenRotation(() => navigation.goBack(), true);
  const { chatRef, covering, open, exit } = useFullScreen(messages, () => void rotation.rotate());

  useEffect(() => {
    if (latestStatus === 'SUCCESS') VTHapticFeedback.tap();
    if (latestStatus === 'ERROR') VTHapticFeedback.warning();
  }, [latestStatus]);
  // Who opens the menu wants to go elsewhere.
  useEffect(() => navigation.addListener('blur', exit));

  return (
    <VTView style={styles.screen}>
      {rotation.orientationChangeOverlayRenderer()}
      <VTChat
        header={{ title: 'GenAI Bot', isMenu: true }}
        chatRef={chatRef}
        messages={messages}
        currentUserId={userId}
        isTyping={latestStatus === 'PROGRESS'}
        showTypingIndicator
        autoFocusTextInput
        onSend={text => slug && dispatch(GenAIBotActions.sendMessage(slug, text))}
        renderBubble={props => <VTChatBubble chatBubbleProps={props} onFullScreenPress={open} />}
        renderCustomView={({ currentMessage }) => <BubbleContent message={currentMessage} navigation={navigation} />}
        renderChatEmpty={() => <EmptyChat />}
      />
      {covering ? (
        <VTView style={styles.cover}>
          <ChartView
            currentMessage={covering}
            navigation={navigation}
            inBubble={false}
            renderChartRotateButton={() => rotation.renderChartRotateButton({})}
            exitTabletFullscreenMode={exit}
          />
        </VTView>
      ) : null}
    </VTView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 100, backgroundColor: Colors.background },
  summary: { paddingHorizontal: 8 },
  frame: {
    width: 55,
    height: 55,
    borderRadius: 28,
    borderWidth: 2,
    borderColor: Colors.primaryVariant,
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: { width: 32, height: 32 },
  greeting: { marginTop: 20 },
});
