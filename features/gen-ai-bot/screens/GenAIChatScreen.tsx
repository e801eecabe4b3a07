// Questions about the organisation's machines, and their answers.
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { openPDFViewer } from '@/components/kit/Chat/pdfActions';
import { VTChat } from '@/components/kit/Chat/VTChat';
import { VTChatBubble } from '@/components/kit/Chat/VTChatBubble';
import { VTChatEmptyChatViewBase } from '@/components/kit/Chat/VTChatEmptyChatViewBase';
import { VTChatImageView } from '@/components/kit/Chat/VTChatImageView';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTMarkdownText } from '@/components/kit/VTMarkdownText/VTMarkdownText';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import type { ChatMessage } from '@/components/kit/Chat/types';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation, ScreenProps } from '@/core/navigation';
import type { FetchStatus } from '@/core/reducer';
import type { RootState } from '@/core/store';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { GenAIBotActions } from '../chat';
import { userId } from '../answers';
import { ChartView } from './ChartView';
import { PDFSourcesExpandableView } from './PDFSourcesExpandableView';
import { useFullScreen } from './useFullScreen';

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
      <VTImage source={pictures.splash_small} style={styles.logo} />
    </VTView>
    <VTText fontWeight="semiBold" color={Colors.primaryVariant} style={styles.greeting}>
      How can I help you today?
    </VTText>
  </VTChatEmptyChatViewBase>
);

/** A haptic for each new answer, but not for one that arrived before the screen was opened. */
const useOutcomeHaptics = (status: FetchStatus) => {
  const known = useRef(status);
  useEffect(() => {
    if (status === known.current) return;
    known.current = status;
    if (status === 'SUCCESS') VTHapticFeedback.tap();
    if (status === 'ERROR') VTHapticFeedback.warning();
  }, [status]);
};

export const GenAIChatScreen = ({ navigation }: ScreenProps<'GenAIChatScreen'>) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { messages, latestStatus } = useAppSelector(selectGenAIChat);
  const rotation = useWebviewScreenRotation(() => navigation.goBack(), true);
  const { chatRef, covering, open, exit } = useFullScreen(messages, () => void rotation.rotate());

  useOutcomeHaptics(latestStatus);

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
    overflow: 'hidden',
  },
  // The logo takes up the middle third of this picture; its sides are cut off by the circle.
  logo: { width: 96, height: 96 },
  greeting: { marginTop: 20 },
});
