import { useEffect, useRef } from 'react';
import Pdf from 'react-native-pdf';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { watchForStall } from '@/core/api/stall';
import type { PDFViewProps } from './PDFView.types';

const smallest = 0.95;
const largest = 10;

/** The library waits for ever for a document that has stopped on its way. */
const useStallWatch = (uri: string, onError: PDFViewProps['onError']) => {
  const latest = useLatestRef(onError);
  const watch = useRef<ReturnType<typeof watchForStall>>(undefined);
  useEffect(() => {
    watch.current = watchForStall(() => latest.current(new Error('The document has stopped on its way')));
    return watch.current.stop;
  }, [uri, latest]);
  return watch;
};

export const PDFView = ({ uri, style, onProgress, onDone, onError }: PDFViewProps) => {
  const watch = useStallWatch(uri, onError);
  return (
    <Pdf
      source={{ uri, cache: true }}
      trustAllCerts={false}
      scale={smallest}
      minScale={smallest}
      maxScale={largest}
      onLoadProgress={fraction => {
        watch.current?.moves();
        onProgress(fraction);
      }}
      onLoadComplete={() => {
        watch.current?.stop();
        onDone();
      }}
      onError={error => {
        watch.current?.stop();
        onError(error);
      }}
      // The progress is drawn by the owner.
      renderActivityIndicator={() => <></>}
      style={style}
    />
  );
};
