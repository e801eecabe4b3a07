// What can be done with a document of a chat.
import type { Dispatch } from 'redux';
import { TOAST_PDF_DOWNLOAD_STATUS, type ToastVariant, toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { OpensScreens } from '@/core/navigation';
import { downloadAndSavePDF } from '@/core/documents/pdfFiles';
import { extractPDFName } from '@/core/utils/urls';
import type { PDFData } from './types';

/** Every stack with a chat mounts that screen. */
export const openPDFViewer = (navigation: OpensScreens | null, pdf: PDFData): void =>
  navigation?.navigate('PDFViewerScreen', { currentMessagePDFData: pdf });

const startedToastMs = 4000;

export const onPDFDownloadPress = async (
  dispatch: Dispatch,
  setIsBusy: (isBusy: boolean) => void,
  pdf: PDFData,
): Promise<void> => {
  const { downloadLink, downloadFileName } = pdf;
  // Checked before anything is marked busy, so a document without a link ends here with one toast
  // and no call of setIsBusy.
  if (!downloadLink) {
    dispatch(toast({ title: 'Error', message: 'Unable to download the PDF, invalid PDF URL.', kind: 'error' }));
    return;
  }
  // Start and end are told under one id, which ties both toasts to the same download status.
  const tell = (title: string, message: string, variant: ToastVariant, timeoutMs?: number) =>
    dispatch(toast({ title, message, kind: variant, timeoutMs, id: TOAST_PDF_DOWNLOAD_STATUS }));
  setIsBusy(true);
  tell(
    'PDF download started',
    'You may continue using the app while the PDF is being downloaded.',
    'info',
    startedToastMs,
  );
  // Stays null when the download resolves with null and also when it throws, so one check below
  // covers both. Only the throw is logged.
  let place: string | null = null;
  try {
    place = await downloadAndSavePDF(downloadLink, downloadFileName ?? extractPDFName(downloadLink));
  } catch (error) {
    VTBugsnag.notify('Failed to download PDF file', error);
  }
  if (place) tell('Download successful', `PDF saved to ${place}`, 'success');
  else tell('Download failed', 'Something went wrong, please try again.', 'error');
  // Also reached after a failed download, because the catch above doesn't throw again; without it
  // the caller would stay busy.
  setIsBusy(false);
};
