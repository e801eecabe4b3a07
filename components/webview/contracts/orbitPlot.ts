import { type BridgeState, createAppBridge } from '../bridge/appBridge';
import { type Empty, emptySlot, type Slot, slotOf, type WriteSlot } from './typing';

export interface OrbitToPage {
  'type.orbitPlotDataLoading': Empty;
  'type.orbitPlotDataError': { errorText: string };
  'type.orbitPlotReadyData': {
    /** As the cloud sends it: pairs, or one list for each axis. */
    chartData: unknown;
    degreeValue?: number;
    radianValue?: number;
    /** Of the two axes; stands over the orbit. */
    axisFullName: string;
  };
}

export interface OrbitState extends BridgeState {
  feature: 'orbit_plot';
  orbitPlotData: Slot<OrbitToPage>;
  setOrbitPlotData: WriteSlot<Slot<OrbitToPage>>;
}

export const createOrbitBridge = () =>
  createAppBridge<OrbitState>(set => ({
    feature: 'orbit_plot',
    orbitPlotData: emptySlot,
    setOrbitPlotData: async message => set({ orbitPlotData: slotOf(message) }),
  }));
