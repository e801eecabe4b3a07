// What a flow file imports: `flow('what the user does', async ({ openSignedIn, cloud }) => { ... })`.
// Files named *.showroom.flow.ts run against the kit's showroom instead of the app.
import type { Flow } from './types';

export * from './page';
export { signIn } from './signIn';
export type { Flow, OpenOptions, World } from './types';

export const flows: Flow[] = [];

/** Each flow starts with the sample world as new and with an app that has nothing stored. */
export const flow = (name: string, run: Flow['run']) => {
  flows.push({ name, run });
};
