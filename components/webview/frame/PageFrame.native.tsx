import { WebView } from 'react-native-webview';
import type { PageFrameProps } from './PageFrame.types';
import { useEndedPage } from './useEndedPage';

export const PageFrame = ({ url, title, onLoadEnd }: PageFrameProps) => {
  const { visit, endings } = useEndedPage();
  return <WebView {...endings} key={visit} source={{ uri: url }} onLoadEnd={onLoadEnd} accessibilityLabel={title} />;
};
