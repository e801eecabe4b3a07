import { PDFViewerScreen } from '@/components/kit/Viewers/PDFViewerScreen';

const text = `%PDF-1.1
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 300 400]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj
4 0 obj<</Length 42>>stream
BT /F 20 Tf 40 340 Td (Report of pump 3) Tj ET
endstream endobj
5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>endobj
trailer<</Root 1 0 R>>`;

const pdf = { downloadLink: `data:application/pdf,${encodeURIComponent(text)}`, downloadFileName: 'Report.pdf' };

export const DocumentPage = () => (
  <PDFViewerScreen
    route={{ params: { currentMessagePDFData: pdf, subtitle: 'Pump 3' } }}
    navigation={{ goBack: () => undefined }}
  />
);
