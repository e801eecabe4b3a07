// The analytics service, as its client speaks to it.
import { Refusal } from '../../core/errors';
import { isRecord } from '../../core/fields';
import { Reply, route, type Route } from '../../core/route';
import { answerQuery, type Query } from './answer';
import { cubes } from './tables';

/**
 * Both routes end here. A missing query becomes an empty one, which `answerQuery` refuses with 400
 * because it names no member.
 */
function load(slug: string, query: unknown) {
  try {
    const result = answerQuery(cubes, slug, (query ?? {}) as Query, Date.now());
    return { queryType: 'regularQuery', results: [result], pivotQuery: { ...result.query, queryType: 'regularQuery' } };
  } catch (error) {
    // This service names its failures otherwise than the others.
    if (error instanceof Refusal)
      return new Reply(error.status, JSON.stringify({ error: error.message }), { 'Content-Type': 'application/json' });
    // Unexpected errors go on to `serve`, which logs them and answers 500.
    throw error;
  }
}

/**
 * The same question can come as JSON text in the address or under `query` in a JSON body.
 */
export const routes: Route[] = [
  route('analytics', 'GET', ':slug/v1/load', ({ params, query }) =>
    load(params.slug, JSON.parse(query.get('query') ?? '{}')),
  ),
  route('analytics', 'POST', ':slug/v1/load', ({ params, body }) =>
    load(params.slug, isRecord(body) ? body.query : undefined),
  ),
];
