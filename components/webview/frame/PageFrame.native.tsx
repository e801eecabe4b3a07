import { WebView } from 'react-native-webview';
import type { PageFrameProps } from './PageFrame.types';

export const PageFrame = ({ url, title, onLoadEnd }: PageFrameProps) => (
  <WebView source={{ uri: url }} onLoadEnd={onLoadEnd} accessibilityLabel={title} />
);
