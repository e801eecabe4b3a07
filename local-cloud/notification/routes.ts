// Which phones want the pushes of which organisation.
import { inWorld } from '../core/world';
import { invalid } from '../core/errors';
import { route, type Route } from '../core/route';

const tokensBySlug = inWorld(() => new Map<string, Set<string>>());

/**
 * An unknown slug gives a new empty set that isn't stored, so reading leaves the map as it was.
 */
export const tokensOf = (slug: string): ReadonlySet<string> => tokensBySlug().get(slug) ?? new Set();

export const slugsOf = (token: string): string[] =>
  [...tokensBySlug()].flatMap(([slug, tokens]) => (tokens.has(token) ? [slug] : []));

function tokenIn(query: URLSearchParams): string {
  const token = query.get('token');
  if (!token) throw invalid('token must not be empty');
  return token;
}

export const routes: Route[] = [
  route('notification', 'POST', 'orgs/:slug/notif_token', ({ params, query }) => {
    // A new set replaces the old one, so a set handed out earlier by tokensOf doesn't change under
    // its reader. Adding a token twice keeps it once.
    tokensBySlug().set(params.slug, new Set([...tokensOf(params.slug), tokenIn(query)]));
    return { message: 'Token added' };
  }),
  route('notification', 'DELETE', 'orgs/:slug/notif_token', ({ params, query }) => {
    // Removing the last token leaves an empty set under the slug, which reads the same as no
    // entry.
    tokensBySlug().set(params.slug, new Set([...tokensOf(params.slug)].filter(token => token !== tokenIn(query))));
    return { message: 'Token removed' };
  }),
];
