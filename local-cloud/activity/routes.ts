// The activity-log service.
import { route, type Route } from '../core/route';
import { isOwnedBy, placeOf } from '../organisation/find';
import { activitiesOf, type Activity } from './data';

const numberIn = (query: URLSearchParams, name: string, absent: number) =>
  query.get(name) ? Number(query.get(name)) : absent;

function isAsked(query: URLSearchParams) {
  const start = numberIn(query, 'start', 0);
  const end = numberIn(query, 'end', Infinity);
  const type = query.get('resource_type');
  const id = query.get('resource_id');
  return (entry: Activity) =>
    entry.timestamp >= start &&
    entry.timestamp <= end &&
    (!type || entry.resource_type === type) &&
    (!id || entry.resource_id === id);
}

/** An empty sort key means "not by this". */
function inOrder(query: URLSearchParams) {
  const isAscending = query.get('sort_ascending') === 'timestamp';
  return (a: Activity, b: Activity) => (isAscending ? a.timestamp - b.timestamp : b.timestamp - a.timestamp);
}

export const routes: Route[] = [
  route(
    'activity',
    'GET',
    'orgs/:slug/activity_logs',
    ({ params, query }) => {
      const place = placeOf(params.slug);
      const own = (activitiesOf().get(place.organisation.slug) ?? []).filter(isOwnedBy(place));
      const found = own.filter(isAsked(query)).sort(inOrder(query));
      const page = numberIn(query, 'page', 1);
      const size = numberIn(query, 'page_size', 100);
      return { page, page_size: size, total: found.length, results: found.slice((page - 1) * size, page * size) };
    },
    { right: 'view alog' },
  ),
];
