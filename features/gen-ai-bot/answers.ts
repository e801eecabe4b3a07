// What the assistant's service answers, and the message that it becomes.
import type { ChatMessage, PDFData } from '@/components/kit/Chat/types';
import { isRecord, recordsIn } from '@/core/utils/records';

export interface GenAIQueryResponse {
  out_str?: string;
  data: {
    /** "graph", "table", "pdf", or anything else for a text alone */
    content?: string;
    chart_type?: string;
    content_data?: unknown;
    chart_settings?: unknown;
    hide_keys?: readonly string[];
  };
}

export const userId = 0;
export const botId = 1;
export const bot = { _id: botId, name: 'GenAI Bot' };

const isEmpty = (content: unknown): boolean => {
  if (typeof content === 'string' || Array.isArray(content)) return content.length === 0;
  return !isRecord(content) || Object.keys(content).length === 0;
};

const textIn = (value: unknown): string | undefined => (typeof value === 'string' && value ? value : undefined);

const pdfOf = (thumbnail: unknown, link: unknown): PDFData | undefined => {
  const [thumbnailURL, downloadLink] = [textIn(thumbnail), textIn(link)];
  return thumbnailURL && downloadLink ? { thumbnailURL, downloadLink } : undefined;
};

const sourcesOf = (content: Record<string, unknown>) => {
  if (!Array.isArray(content.presigned_urls)) return undefined;
  const pdfSources = recordsIn(content.presigned_urls).flatMap(
    source => pdfOf(source.thumbnail_presigned_url, source.pdf_presigned_url) ?? [],
  );
  // A summary whose sources are told only in part would mislead.
  if (pdfSources.length < content.presigned_urls.length) return undefined;
  return { markdownString: textIn(content.content_summary) ?? '', pdfSources };
};

export const toAnswer = ({ out_str, data }: GenAIQueryResponse): Omit<ChatMessage, '_id'> => {
  const { content, content_data: contentData, chart_type, chart_settings, hide_keys } = data;
  const hasError = isRecord(contentData) && Boolean(contentData.error);
  const base = { user: bot, createdAt: Date.now(), text: out_str };
  if (hasError) return { ...base, failure: 'warning' };
  const isChart = content === 'graph' || content === 'table';
  const isNothing = isChart && isEmpty(contentData);
  const isTable = content === 'table';
  if (content === 'pdf' && !isRecord(contentData)) throw new Error('The answer names no document');
  const document = content === 'pdf' && isRecord(contentData) ? contentData : {};
  return {
    ...base,
    text: isNothing ? 'Sorry, no data available.' : out_str,
    webViewData: {
      enabled: isChart && !isNothing,
      chartType: isTable ? 'table' : chart_type,
      chartData: contentData,
      chartSettings: chart_settings,
      tableHideKeys: isTable ? hide_keys : undefined,
    },
    pdfData: pdfOf(document.thumbnail_url, document.pdf_url),
    multiPDFSourcesWithMarkdown: sourcesOf(document),
  };
};
