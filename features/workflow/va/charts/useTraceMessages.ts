import { useEffect } from 'react';
import * as types from '@/components/webview/chartPage/messages';
import type { TrendlineState } from '@/components/webview/contracts/trendline';
import { useAppSelector } from '@/core/store';
import { getVAMasterControllerState } from '../selectors';

type Bridge = Pick<TrendlineState, 'setVATrendLineChartData' | 'setVATrendLineTraceStatus'>;

/** Other readings over the trendline. Must run after the trendline was told of its own data, which would wipe them. */
export const useTraceMessages = ({
  setVATrendLineChartData: tell,
  setVATrendLineTraceStatus: setStatus,
}: Bridge): void => {
  const { trendlineState, traceDataState } = useAppSelector(getVAMasterControllerState);
  const hasTrendline = trendlineState.status === 'SUCCESS';
  useEffect(() => {
    const { status, chartData } = traceDataState;
    if (!hasTrendline || status === 'UPDATING' || status === 'ERROR') return;
    void setStatus(status);
    // No traces, also where those of former sensors were still loading.
    if (status === 'INIT') return;
    void tell(
      status === 'PROGRESS'
        ? { type: types.typeTraceChartDataLoading, data: {} }
        : { type: types.typeTraceChartDataUpdated, data: { traceChartData: chartData } },
    );
  }, [hasTrendline, traceDataState, tell, setStatus]);
};
