import type { Page } from 'playwright-core';
import type { Settings } from '@/core/config/settingsTypes';
import type { Cloud } from './cloud';

export interface OpenOptions {
  /** A phone unless said otherwise. */
  size?: 'phone' | 'tablet';
  /** Place inside the page, such as "#/inputs". */
  place?: string;
  /** A link that starts the app. */
  link?: string;
  /** Settings that differ from the local cloud's own. */
  settings?: Partial<Settings>;
  /** Runs the page's processor so many times slower. */
  slowdown?: number;
}

export interface World {
  cloud: Cloud;
  /** A page of its own, as a newly installed app: nothing stored yet. */
  open: (options?: OpenOptions) => Promise<Page>;
  /** The app as an account of the sample world finds it when it comes back, signed in. */
  openSignedIn: (account?: string, options?: OpenOptions) => Promise<Page>;
  /** A page of the kit's showroom, in files named *.showroom.flow.ts. */
  openShowroom: (name: string, options?: OpenOptions) => Promise<Page>;
  /** With FLOW_PICTURES=1, saves a screenshot for the developer in the ignored folder screenshots/. */
  picture: (page: Page, name: string) => Promise<void>;
}

export interface Flow {
  name: string;
  run: (world: World) => Promise<void>;
}

export interface FlowResult {
  name: string;
  seconds: number;
  error?: string;
}
