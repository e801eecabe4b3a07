export interface ActivityLogRecord {
  resource_name: string;
  app_feature: string;
  username: string;
  message: string;
  /** Milliseconds since 1970. */
  timestamp: number;
  /** The phone's local time, made once when the entry arrives. */
  formattedDateTime?: string;
}

export interface ActivityLogPage {
  page: number;
  page_size: number;
  /** How many entries match on the service, over all pages. */
  total: number;
  results: readonly ActivityLogRecord[];
}

export interface ActivityLogQuery {
  slug: string;
  page: number;
  pageSize: number;
  /** One of the two holds "timestamp", the other is empty. */
  sortDescendingValue: string;
  sortAscendingValue: string;
  fromEpoch: number;
  toEpoch: number;
  resourceType?: string;
  resourceId?: number | string;
  isNoModalProgressLoader?: boolean;
}
