/*
 * Gives the live read's state, which ReadOutcome follows step by step.
 */
import type { RootState } from '@/core/store';

export const selectPrepareLive2VA = (state: RootState) => state.features.devices.prepareLive2VA;
