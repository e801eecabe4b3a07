// Shows a document, with a progress bar while it comes.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { TOAST_PDF_PREVIEW_ERROR, toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { useAppDispatch } from '@/core/store';
import { PDFView } from './PDFView';

export const VTPDFViewer = ({ pdfURL }: { pdfURL: string }) => {
  const { width, height } = useWindowDimensions();
  const [progress, setProgress] = useState(0);
  const [isLoading, setIsLoading] = useState(true);
  const isShown = useRef(false);
  const dispatch = useAppDispatch();
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const report = (error: unknown) => {
    // Whoever has left the screen doesn't wait for the document any more.
    if (!isShown.current) return;
    setIsLoading(false);
    dispatch(
      toast({
        title: 'Error',
        message: 'Unable to load the PDF preview, please try again.',
        kind: 'error',
        id: TOAST_PDF_PREVIEW_ERROR,
      }),
    );
    VTBugsnag.notifyInfo('Error in previewing PDF:', error);
  };

  return (
    <VTView style={styles.fill}>
      <PDFView
        uri={pdfURL}
        style={[styles.document, { width, height }]}
        onProgress={setProgress}
        onDone={() => setIsLoading(false)}
        onError={report}
      />
      {isLoading ? (
        <VTView style={styles.cover}>
          <VTView style={{ width: width / 2 }}>
            <VTProgress value={progress} color={Colors.tertiary} />
            <VTText style={styles.text}>{`Loading Preview: ${Math.round(progress * 100)} %`}</VTText>
          </VTView>
        </VTView>
      ) : null}
    </VTView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  document: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  text: { textAlign: 'center', marginTop: 10 },
});
