import { isRecord } from '@/core/utils/records';
import type { ViewEvent } from '../../link/viewLink';

/** What led back into the app last, also from a page that stood here before. */
export type Followed = 'link' | 'alarm' | null;

export interface AnswerState {
  followed: Followed;
  chartData: unknown;
  chartType: string | null;
  chartSettings: Record<string, unknown>;
  tableHideKeys: readonly unknown[];
}

export const initialAnswer: AnswerState = {
  followed: null,
  chartData: [],
  chartType: null,
  chartSettings: {},
  tableHideKeys: [],
};

export const reduceAnswer = (state: AnswerState, event: ViewEvent<'gen_ai'>): AnswerState => {
  if (event.kind === 'envelope') return { ...state, followed: event.field === 'urlRedirectData' ? 'link' : 'alarm' };
  if (event.kind !== 'fields') return state;
  const { fields } = event;
  const next = { ...state };
  if ('chartData' in fields) next.chartData = fields.chartData;
  if ('chartType' in fields) next.chartType = typeof fields.chartType === 'string' ? fields.chartType : null;
  if ('chartSettings' in fields) next.chartSettings = isRecord(fields.chartSettings) ? fields.chartSettings : {};
  if ('tableHideKeys' in fields) next.tableHideKeys = Array.isArray(fields.tableHideKeys) ? fields.tableHideKeys : [];
  return next;
};
