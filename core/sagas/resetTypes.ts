import { action } from './operation';

/** Actions that return the store to its start: what a workflow still fetches belongs to nobody then. */
export const resetTypes: readonly string[] = ['RESET_APP', 'FEATURES/AUTH/LOGOUT_PROGRESS'];

/** Another organisation is chosen: what was read in the last one is forgotten, and no late answer follows. */
export const organisationLeft = action('FRAMEWORK/ORGANISATION/LEFT');
