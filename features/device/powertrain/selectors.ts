// How screens read this feature's state.
import type { RootState } from '@/core/store';
import type { PowertrainFormAsset } from './form/state';

export const selectPowertrainForm = (state: RootState) => state.features.devices.powertrainController;
export const selectMode = (state: RootState) => selectPowertrainForm(state).mode;
export const selectSettings = (state: RootState) => selectPowertrainForm(state).additionalSettings;
export const selectCatalogue = (state: RootState) => state.features.devices.powertrain.getPowertrainComponents;
export const selectPowertrainRequests = (state: RootState) => state.features.devices.powertrain;
export const selectFirmwares = (state: RootState) => state.features.devices.firmwareList;

/** Undefined while a form is closing: its cards are still on screen, but its components are gone. */
export const selectComponent = (state: RootState, place: number): PowertrainFormAsset | undefined =>
  selectPowertrainForm(state).assets[place];
