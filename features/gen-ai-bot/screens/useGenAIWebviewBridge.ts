// The page of one answer, and the state that it shares with the app.
import { useState } from 'react';
import { createAnswerBridge } from '@/components/webview/contracts/genAi';
import { useWebViewBridge } from '@/components/webview/useWebViewBridge';

export const useGenAIWebviewBridge = () => {
  const [genAIWebviewBridge] = useState(createAnswerBridge);
  const { WebViewWithBridge } = useWebViewBridge({ appBridge: genAIWebviewBridge });
  return { genAIWebviewBridge, WebViewWithBridge };
};
