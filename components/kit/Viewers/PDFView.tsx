// The browser's own viewer in a frame.
import { createElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { download } from '@/core/api/download';

import type { PDFViewProps } from './PDFView.types';

export const PDFView = ({ uri, style, onProgress, onDone, onError }: PDFViewProps) => {
  const [address, setAddress] = useState<string>();
  const latest = useLatestRef({ onProgress, onDone, onError });
  useEffect(() => {
    const leaving = new AbortController();
    let made: string | undefined;
    const onProgress = (fraction: number) => latest.current.onProgress(fraction);
    download(uri, { onProgress, signal: leaving.signal }).then(
      ({ status, bytes }) => {
        if (leaving.signal.aborted) return;
        if (status !== 200) return latest.current.onError(new Error(`The server answered ${status}`));
        made = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
        setAddress(made);
        latest.current.onDone();
      },
      (error: unknown) => latest.current.onError(error),
    );
    return () => {
      leaving.abort();
      if (made) URL.revokeObjectURL(made);
    };
  }, [uri, latest]);
  return (
    <View style={style}>
      {address ? createElement('iframe', { src: address, title: 'PDF', style: frameStyle }) : null}
    </View>
  );
};

const frameStyle = StyleSheet.flatten({ flex: 1, borderWidth: 0, width: '100%', height: '100%' });
