// The service only takes orders: it carries them out a moment later and then tells everybody how they went.
import type { Group } from '../assets/records';
import { broadcast } from '../core/channels';
import { Refusal } from '../core/errors';
import { worldGeneration } from '../core/world';
import { audience, type Place } from '../organisation/find';

const delayMs = 1000;

type Job = { action: 'add' | 'update' | 'delete'; name: string; run: () => Group };

const deeds = { add: 'created', update: 'updated', delete: 'deleted' };

function attempt({ action, name, run }: Job) {
  try {
    const { name: current, suborg_uuid } = run();
    return { success: true, message: `${current} was ${deeds[action]}`, owner: suborg_uuid };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { success: false, message: `${name} was not ${deeds[action]}: ${error.message}`, owner: undefined };
  }
}

export function later({ organisation }: Place, job: Job) {
  const ordered = worldGeneration();
  setTimeout(() => {
    // The world was reset meanwhile, so the order refers to records that don't exist any more.
    if (worldGeneration() !== ordered) return;
    const { owner, ...payload } = attempt(job);
    broadcast(audience(organisation, owner), { module: 'powertrain', action: job.action, payload });
  }, delayMs).unref();
}
