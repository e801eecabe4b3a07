import { createContext, useContext } from 'react';
import type { WaterfallBridge } from '@/components/webview/contracts/waterfall';
import type { useWaterfallWebviewBridge } from './useWaterfallWebviewBridge';

/** What the customizations of a waterfall work on; nothing outside its screen. */
export type WaterfallChartSettings = { bridge: WaterfallBridge } & Pick<
  ReturnType<typeof useWaterfallWebviewBridge>,
  'resetXZoom' | 'resetYZoom' | 'reset3DView'
>;

export const WaterfallChartSettingsContext = createContext<WaterfallChartSettings | null>(null);
export const useWaterfallChartSettingsContext = () => useContext(WaterfallChartSettingsContext);
