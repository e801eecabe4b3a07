import type { RootState } from '@/core/store';

export const selectResetDatapoint = (state: RootState) => state.features.devices.resetDatapoint;
