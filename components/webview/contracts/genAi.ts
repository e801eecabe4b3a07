import type { AlarmPhase } from '@/core/records/alarm';
import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import { type MessageOf, slotOf } from './typing';

export const typeURLRedirect = 'type.redirectURL';
export const typeAlarmRedirect = 'type.alarmRedirect';

export interface FollowedAlarm {
  alarmId: number;
  alarmType?: string;
  alarmPhase: AlarmPhase;
}

/** Written when the user presses a link or an alarm. The empty type clears it once the app has followed it. */
type URLRedirect = MessageOf<{ '': { url: '' }; [typeURLRedirect]: { url: string } }>;
type AlarmRedirect = MessageOf<{
  '': null;
  [typeAlarmRedirect]: FollowedAlarm;
}>;

interface AnswerFields {
  /** Data, kind and settings of the answer, as the service sends them. */
  chartData: unknown;
  chartType: unknown;
  chartSettings: unknown;
  /** It fills the screen instead of a chat bubble. */
  isLandscape: boolean;
  /** Columns that a table leaves out. */
  tableHideKeys: unknown;
}

export interface AnswerState extends BridgeState, AnswerFields {
  feature: 'gen_ai';
  typeChartData: string;
  chatID: string;
  urlRedirectData: URLRedirect;
  alarmRedirectData: AlarmRedirect;
  setChartData: (
    chartData: unknown,
    chartType: unknown,
    chartSettings: unknown,
    isLandscape: boolean,
    tableHideKeys: unknown,
  ) => Promise<void>;
  setURLRedirectionData: (message: URLRedirect) => Promise<void>;
  setAlarmRedirectionData: (message: AlarmRedirect) => Promise<void>;
}

export const createAnswerBridge = () =>
  createAppBridge<AnswerState>(set => ({
    feature: 'gen_ai',
    chartData: [],
    chartType: null,
    chartSettings: null,
    isLandscape: false,
    tableHideKeys: [],
    typeChartData: '',
    chatID: '',
    urlRedirectData: { type: '', data: { url: '' } },
    alarmRedirectData: { type: '', data: null },
    setChartData: async (chartData, chartType, chartSettings, isLandscape, tableHideKeys) =>
      set({ chartData, chartType, chartSettings, isLandscape, tableHideKeys }),
    setURLRedirectionData: async message => set({ urlRedirectData: slotOf(message) }),
    setAlarmRedirectionData: async message => set({ alarmRedirectData: slotOf(message) }),
  }));
