// How screens read this feature's state.
import type { RootState } from '@/core/store';

const selectProvisioning = (state: RootState) => state.features.devices.provisioning;

export const selectController = (state: RootState) => selectProvisioning(state).provisionMasterController;
export const selectNetworks = (state: RootState) => selectProvisioning(state).wifiSubmodule;

/** True until the installer has read how the set-up ended: nothing may lead away from its screen before. */
export const selectIsSetUpRunning = (state: RootState): boolean => selectController(state).status !== 'INIT';
