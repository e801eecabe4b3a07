import type { PDFViewerParams } from '@/components/kit/Viewers/PDFViewerScreen';

export type GenAIRoutes = {
  GenAIChatScreen: object | undefined;
  PDFViewerScreen: PDFViewerParams;
};
