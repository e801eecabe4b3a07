// What can be done with a document of a chat.
import type { Dispatch } from 'redux';
import { showToast, TOAST_PDF_DOWNLOAD_STATUS, type ToastVariant } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { downloadAndSavePDF } from '@/core/utils/pdfFiles';
import { extractPDFName } from '@/core/utils/urls';
import type { PDFData } from './types';

// Every navigator with a chat registers this screen.
export const pdfViewerRoute = 'PDFViewerScreen';

// The part of a screen's navigation that opens another one.
export type Navigates = { navigate: (route: string, params: object) => void };

export const openPDFViewer = (navigation: Navigates | null, pdf: PDFData): void =>
  navigation?.navigate(pdfViewerRoute, { currentMessagePDFData: pdf });

const startedToastMs = 4000;

export const onPDFDownloadPress = async (
  dispatch: Dispatch,
  setIsBusy: (isBusy: boolean) => void,
  pdf: PDFData,
): Promise<void> => {
  const { downloadLink, downloadFileName } = pdf;
  if (!downloadLink) {
    dispatch(showToast('Error', 'Unable to download the PDF, invalid PDF URL.', 'error'));
    return;
  }
  const tell = (title: string, message: string, variant: ToastVariant, timeoutMs?: number) =>
    dispatch(showToast(title, message, variant, false, timeoutMs, undefined, TOAST_PDF_DOWNLOAD_STATUS));
  setIsBusy(true);
  tell(
    'PDF download started',
    'You may continue using the app while the PDF is being downloaded.',
    'info',
    startedToastMs,
  );
  let place: string | null = null;
  try {
    place = await downloadAndSavePDF(downloadLink, downloadFileName ?? extractPDFName(downloadLink));
  } catch (error) {
    VTBugsnag.notify('Failed to download PDF file', error);
  }
  if (place) tell('Download successful', `PDF saved to ${place}`, 'success');
  else tell('Download failed', 'Something went wrong, please try again.', 'error');
  setIsBusy(false);
};
