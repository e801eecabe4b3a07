// How screens read this feature's state.
import type { RootState } from '@/core/store';
import type { PowertrainFormAsset } from './form/state';

export const selectPowertrainForm = (state: RootState) => state.features.devices.powertrainController;
export const selectMode = (state: RootState) => selectPowertrainForm(state).mode;
export const selectSettings = (state: RootState) => selectPowertrainForm(state).additionalSettings;
export const selectCatalogue = (state: RootState) => state.features.devices.powertrain.getPowertrainComponents;
export const selectPowertrainRequests = (state: RootState) => state.features.devices.powertrain;
export const selectFirmwares = (state: RootState) => state.features.devices.firmwareList;

/** A form that was just closed may have fewer components than cards are still on screen. */
export const selectComponent = (state: RootState, place: number): PowertrainFormAsset | undefined =>
  selectPowertrainForm(state).assets[place];
