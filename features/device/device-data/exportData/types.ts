export interface ExportDeviceDataType {
  slug: string;
  device_id: number | string;
  /** Only this datapoint's data. */
  dp_id?: number;
  /** "event" exports the chosen events, anything else the period. */
  dateOrEvent: string;
  start: number | string;
  end: number | string;
  /** Empty when nothing is mailed. */
  email: string;
  timezone: string;
  selectedEventList?: readonly (number | string)[];
  /** "email", or a download. */
  setting: string;
}

export interface EventsRequest {
  slug: string;
  device_id: number | string;
  /** Lists the events of datapoints, whenever they were. */
  vibrationAnalysis?: boolean;
  dpids?: readonly number[];
  start?: number | string;
  end?: number | string;
  timezone: string;
}

export interface ExportResult {
  response?: unknown;
  deviceId?: number | string;
  selectedOperation?: string;
}

export interface ExportDeviceDataState {
  isLoading: boolean;
  isSuccess: boolean;
  isExportSuccess: boolean;
  isFailure: boolean;
  error: unknown;
  exportDataResponse: ExportResult;
  eventList: unknown;
  selectedEventList: readonly (number | string)[];
  dateOrEvent: string;
  userList: readonly unknown[];
  emailList: readonly string[];
}
