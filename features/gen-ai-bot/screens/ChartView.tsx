import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { pictures } from '@/assets/pictures';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTView } from '@/components/kit/VTView/VTView';
import { useDelayedCallback } from '@/components/hooks/useDelayedCallback';
import { defaultVTChatCustomViewHeight } from '@/components/kit/Chat/chatSizes';
import type { ChatMessage } from '@/components/kit/Chat/types';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isTablet } from '@/components/theme/metrics';
import type { AppNavigation } from '@/core/navigation';
import { useGenAIWebviewBridge } from './useGenAIWebviewBridge';
import { useRedirects } from './useRedirects';

const rotateBtnDefaultWidth = 50;
const lookMs = 1000;
const settledMs = 2000;

/**
 * Each answer owns a page. One that stays out of sight for a while gives it up, and gets it back.
 * It is measured: the list itself loses track of messages that newer ones have pushed up, at least in browsers.
 */
const useIsNeeded = () => {
  const place = useRef<ViewInstance>(null);
  const { height } = useWindowDimensions();
  const [isSeen, setSeen] = useState(true);
  const [isNeeded, setNeeded] = useState(true);
  useEffect(() => {
    const look = () =>
      place.current?.measureInWindow((_x, y, _width, ownHeight) => setSeen(y < height && y + ownHeight > 0));
    const looking = setInterval(look, lookMs);
    return () => clearInterval(looking);
  }, [height]);
  useDelayedCallback(isSeen, setNeeded, settledMs);
  return { place, isNeeded, bringBack: () => setNeeded(true) };
};

interface ChartViewProps {
  currentMessage: ChatMessage;
  navigation: AppNavigation;
  inBubble: boolean;
  renderChartRotateButton?: () => ReactNode;
  exitTabletFullscreenMode?: () => void;
}

const Page = ({ currentMessage, navigation, inBubble }: ChartViewProps) => {
  const { genAIWebviewBridge: bridge, WebViewWithBridge } = useGenAIWebviewBridge();
  const { chartData, chartType, chartSettings, tableHideKeys } = currentMessage.webViewData ?? {};
  useRedirects(bridge, navigation, !inBubble);
  useEffect(() => {
    void bridge.getState().setChartData(chartData, chartType, chartSettings ?? null, !inBubble, tableHideKeys ?? []);
  }, [bridge, chartData, chartType, chartSettings, inBubble, tableHideKeys]);
  return (
    <WebViewWithBridge
      errorId={`GenAI Bot Webview id = ${currentMessage._id}`}
      initialIsWVLoaded
      scrollEnabled={chartType === 'table'}
      nestedScrollEnabled={chartType === 'table'}
    />
  );
};

export const ChartView = (props: ChartViewProps) => {
  const { currentMessage, inBubble, exitTabletFullscreenMode } = props;
  const { place, isNeeded, bringBack } = useIsNeeded();
  const { left, bottom } = useSafeAreaInsets();
  const type = currentMessage.webViewData?.chartType;
  if (!type) return null;
  const show = () => {
    VTHapticFeedback.tap();
    bringBack();
  };
  return (
    <VTView style={inBubble ? null : [styles.whole, { paddingLeft: left, paddingBottom: bottom }]}>
      <View ref={place} style={inBubble ? styles.inBubble : styles.chart}>
        {isNeeded || !inBubble ? (
          <Page {...props} />
        ) : (
          <VTView style={styles.placeholder}>
            <VTImage source={pictures.dashboard} style={styles.faint} />
            <VTButton onPress={show}>{`Show ${type === 'table' ? 'Table' : 'Chart'}`}</VTButton>
          </VTView>
        )}
      </View>
      {inBubble || isTablet ? null : <VTView style={styles.column}>{props.renderChartRotateButton?.()}</VTView>}
      {!inBubble && isTablet ? (
        <VTButton
          onPress={exitTabletFullscreenMode}
          style={styles.exit}
          testID="FEATURES/GEN_AI_BOT/BTN_EXIT_FULLSCREEN"
        >
          Exit Fullscreen
        </VTButton>
      ) : null}
    </VTView>
  );
};

const styles = StyleSheet.create({
  inBubble: { height: defaultVTChatCustomViewHeight, borderTopRightRadius: 16, overflow: 'hidden' },
  whole: { flex: 1, flexDirection: 'row' },
  chart: { flex: 1, marginBottom: isTablet ? 80 : 0 },
  column: { width: rotateBtnDefaultWidth, alignItems: 'center', paddingTop: 12 },
  exit: { position: 'absolute', bottom: 25, alignSelf: 'center', left: '40%', right: '40%' },
  placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  faint: { position: 'absolute', width: 120, height: 120, opacity: 0.08 },
});
