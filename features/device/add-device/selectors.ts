// How screens read this feature's state.
import type { RootState } from '@/core/store';

const selectProvisioning = (state: RootState) => state.features.devices.provisioning;

export const selectController = (state: RootState) => selectProvisioning(state).provisionMasterController;
export const selectNetworks = (state: RootState) => selectProvisioning(state).wifiSubmodule;

/** Until the installer has read how a set-up ended, nothing may lead away from it. */
export const selectIsSetUpRunning = (state: RootState): boolean => selectController(state).status !== 'INIT';
