import type { ReactElement, Ref } from 'react';
import type { FlatList } from 'react-native';

export type PDFData = {
  // Network address or local file.
  downloadLink?: string;
  downloadFileName?: string;
  // Preview of the first page.
  thumbnailURL?: string;
};

export type ChatUser = { _id: number | string; name?: string };

// One message. Its screen keeps the list, newest first.
export type ChatMessage = {
  _id: number | string;
  text?: string;
  createdAt?: number | Date;
  user: ChatUser;
  pdfData?: PDFData;
  imageData?: { url: string };
  // Chart or table; everything but `enabled` is the screen's own.
  webViewData?: {
    enabled: boolean;
    chartType?: unknown;
    chartData?: unknown;
    chartSettings?: unknown;
    tableHideKeys?: unknown;
  };
  multiPDFSourcesWithMarkdown?: { markdownString: string; pdfSources: readonly PDFData[] };
  // A line of the time line instead of a bubble.
  isEvent?: boolean;
  // "error", or any other text for a warning.
  failure?: string;
  // The screen draws this message by itself.
  isCustom?: boolean;
  sent?: boolean;
  pending?: boolean;
};

export type ChatAttachment = { uri: string; mime: string; fileName: string; source: 'camera' | 'gallery' | 'document' };

/** What couldn't be sent and stands in the input again. Each failure is a new record. */
export type ChatDraft = { text: string; attachment?: ChatAttachment };

export type ChatSide = 'left' | 'right';

export type ChatBubbleProps = {
  currentMessage: ChatMessage;
  // The newer one; absent at the newest.
  nextMessage?: ChatMessage;
  position: ChatSide;
  user: ChatUser;
  renderCustomView?: (props: ChatBubbleProps) => ReactElement | null;
};

export type ChatList = FlatList<ChatMessage>;
export type ChatListRef = Ref<ChatList>;
