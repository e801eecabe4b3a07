// Workflows of the vibration analysis on its own slice and that of the sensors, without the rest of the store.
import { combineReducers } from 'redux';
import { assetList } from '@/features/device/assets/store';
import { VAMasterControllerActions } from '@/features/workflow/va/controller/actions';
import { vaControllerReducer } from '@/features/workflow/va/slices';
import { VAUserUnitChangeActions } from '@/features/workflow/va/requests/userUnitChange';
import type { VASettings } from '@/features/workflow/va/types';
import { startWorkflow } from './workflow';

const reducer = combineReducers({
  features: combineReducers({
    devices: combineReducers({ assetList }),
    workflow: combineReducers({ va: vaControllerReducer }),
  }),
});

export const startVAWorkflow = (watcher: () => Generator<unknown, unknown>) => {
  const flow = startWorkflow(watcher, { reducer: reducer as (state: unknown, action: { type: string }) => unknown });
  const state = () => (flow.state as ReturnType<typeof reducer>).features.workflow.va;
  const change = (settings: Partial<VASettings>) => {
    for (const [key, value] of Object.entries(settings)) {
      flow.send(VAMasterControllerActions.modifyVASetting(...([key, value] as [never, never])));
    }
  };
  /** Chooses the unit, and the cloud takes it over at once. */
  const takeOverUnit = (userUnit: string) => {
    change({ yAxisUnit: userUnit });
    flow.send(VAUserUnitChangeActions.vaUserUnitChange({ slug: 'acme', userUnit }));
    flow.send(VAUserUnitChangeActions.vaserUnitChangeSuccess());
  };
  return { flow, state, change, takeOverUnit, apply: () => flow.send(VAMasterControllerActions.applyVASettings()) };
};

/** The actions without what differs from run to run. */
export const typesOf = (actions: readonly { type: string }[]) =>
  actions.map(({ type }) => type.slice(type.lastIndexOf('/') + 1));
