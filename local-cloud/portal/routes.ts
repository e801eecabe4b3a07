// What stands outside the services: portal pages, the reachability probe, the app stores, published files.
import { builtInAllODREnabledProfile } from '../../features/device/live/builtInProfile';
import { isOnline } from '../core/network';
import { page, Reply, route, type Route } from '../core/route';
import { makePdf } from './pdf';

/**
 * Handed to each route in this list.
 */
const open = { open: true };

/**
 * Content goes in as markup, which lets the callers pass whole paragraphs and links.
 */
const frame = (title: string, content: string) =>
  page(`<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body{font:16px/1.5 sans-serif;max-width:42em;margin:3em auto;padding:0 1em;color:#222}</style>
<h1>${title}</h1>${content}</html>`);

/**
 * Begins with a paragraph and no heading, because frame already sets the title as the main one.
 */
const terms = `<p>These are the terms of the sample portal. Whoever uses it agrees that its machines, sensors and alarms are made up.</p>
<h2>Data</h2><p>Nothing leaves this computer, and every restart begins with the same records.</p>`;

/**
 * Exact paths stand before the patterns that match them too: the terms before '*', and 'version'
 * before ':system'. Keep that order, since a matcher that takes the first fit would otherwise
 * answer a version request with a store page. Any system but 'ios' is shown as Android. The probe
 * answers 204 or 503 without a body, so its status alone tells whether the network counts as
 * online. A document's name becomes the line of text in its PDF, so any name gets one.
 */
export const routes: Route[] = [
  route('portal', 'GET', 'legal/terms-and-conditions', () => frame('Terms and Conditions', terms), open),
  route(
    'portal',
    'GET',
    '*',
    () =>
      frame(
        'Web portal',
        '<p>This address opens in the app. On this computer, send it there from <a href="/control/">the control page</a>.</p>',
      ),
    open,
  ),
  route('reachability', 'GET', '', () => new Reply(isOnline() ? 204 : 503), open),
  route('store', 'GET', 'version', () => ({ version: '5.11.0' }), open),
  route(
    'store',
    'GET',
    ':system',
    ({ params }) =>
      frame(
        `Sample store, ${params.system === 'ios' ? 'iOS' : 'Android'}`,
        '<p>Here the latest version of the app would be offered.</p>',
      ),
    open,
  ),
  route('store', 'POST', 'crash-reports', () => new Reply(202), open),
  route('published', 'GET', 'default-profile.json', () => builtInAllODREnabledProfile, open),
  route(
    'published',
    'GET',
    'documents/:name',
    ({ params }) => new Reply(200, makePdf(params.name), { 'Content-Type': 'application/pdf' }),
    open,
  ),
];
