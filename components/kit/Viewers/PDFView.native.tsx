import Pdf from 'react-native-pdf';
import type { PDFViewProps } from './PDFView.types';

const smallest = 0.95;
const largest = 10;

export const PDFView = ({ uri, style, onProgress, onDone, onError }: PDFViewProps) => (
  <Pdf
    source={{ uri, cache: true }}
    trustAllCerts={false}
    scale={smallest}
    minScale={smallest}
    maxScale={largest}
    onLoadProgress={onProgress}
    onLoadComplete={onDone}
    onError={onError}
    // The progress is drawn by the owner.
    renderActivityIndicator={() => <></>}
    style={style}
  />
);
