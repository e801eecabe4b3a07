// Devices and groups of the device service.
import { invalid } from '../core/errors';
import { filledText, isRecord, numbers, text } from '../core/fields';
import { route, type Route } from '../core/route';
import { isOwnedBy, placeOf } from '../organisation/find';
import { deviceTypes } from '../plant/identity';
import { assetsOf, sensorOf } from './data';
import { createGroup, deleteDevice, deleteGroup, moveDevices, moveGroup, renameGroup } from './edits';
import { contentsByGroup } from './levels';
import type { Group } from './records';

/**
 * Resolves the slug to its organisation first, because `assetsOf` is asked per organisation, then
 * keeps the records that `isOwnedBy` accepts for this place. The slug of a sub-organisation
 * therefore reads the same store as its organisation and differs in the filter alone.
 */
function owned(slug: string) {
  const place = placeOf(slug);
  const { groups, devices } = assetsOf(place.organisation.slug);
  const isOwn = isOwnedBy(place);
  return { groups: [...groups.values()].filter(isOwn), devices: [...devices.values()].filter(isOwn) };
}

function listDevices(slug: string, path: string | null) {
  const { devices } = owned(slug);
  // Without a path the answer holds all owned sensors, and the word NULL asks for those at the top
  // level. Another path must match exactly: "1.2" leaves out a sensor in "1.2.5".
  const level = path === 'NULL' ? '' : path;
  return { results: level === null ? devices : devices.filter(({ fq_dg_path }) => fq_dg_path === level) };
}

function listGroups(slug: string, query: URLSearchParams) {
  const { groups, devices } = owned(slug);
  // Contents are worked out over all owned groups before the depth cut, so a shown group still
  // counts sensors in deeper groups that are left out. The shown groups come from this same list,
  // which is why the lookups by id below find an entry.
  const contents = contentsByGroup(groups, devices);
  const depth = Number(query.get('max_depth') ?? 10);
  // The number of steps in a path is its depth: "4.9.12" has three, so it shows with max_depth=3
  // and not with 2.
  const shown = groups.filter(({ fq_dg_path }) => fq_dg_path.split('.').length <= depth);
  const withLevels = query.get('alarm_status') === 'true';
  return {
    results: shown.map(group => ({
      ...group,
      device_ids: contents.get(group.id)!.deviceIds,
      ...(withLevels ? contents.get(group.id)!.levels : {}),
    })),
  };
}

const done = (group: Group | undefined, count = 1) => ({
  success_count: count,
  fq_dg_path: group?.fq_dg_path ?? '',
  name: group?.name ?? '',
  failures: [],
});

/**
 * One PATCH body serves three edits, told apart by `action`. The target is '' on the route without
 * a path; both moves pass it on as it is, while a rename needs a target and no action.
 */
function editGroup(slug: string, target: string, body: unknown) {
  const { organisation } = placeOf(slug);
  const action = isRecord(body) ? body.action : undefined;
  if (action === 'add_device') {
    const ids = numbers(body, 'device_ids');
    return done(moveDevices(organisation, ids, target), ids.length);
  }
  if (action === 'move_dg') return done(moveGroup(organisation, text(body, 'current_rel_dg_path'), target));
  if (target === '' || action !== undefined) throw invalid('Unknown action');
  return done(renameGroup(organisation, target, filledText(body, 'name')));
}

const view = { right: 'view device' };
const update = { right: 'update group' };

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/devices',
    ({ params, query }) => listDevices(params.slug, query.get('fq_dg_path')),
    view,
  ),
  route('device', 'GET', 'orgs/:slug/devices/:id', ({ params }) => sensorOf(params.slug, params.id), view),
  route(
    'device',
    'DELETE',
    'orgs/:slug/devices/:id',
    ({ params }) => deleteDevice(placeOf(params.slug).organisation, Number(params.id)),
    { right: 'delete device' },
  ),
  route('device', 'GET', 'orgs/:slug/device_type', () => ({ results: deviceTypes }), view),
  route('device', 'GET', 'orgs/:slug/device_groups', ({ params, query }) => listGroups(params.slug, query), view),
  route(
    'device',
    'POST',
    'orgs/:slug/device_groups',
    ({ params, body }) => {
      const { organisation, suborg } = placeOf(params.slug);
      // The group is made before its sensors move, because the move needs the path that creation
      // gives it.
      const group = createGroup(organisation, suborg, filledText(body, 'name'), text(body, 'rel_dg_parent_path'));
      const ids = numbers(body, 'device_ids');
      if (ids.length > 0) moveDevices(organisation, ids, group.fq_dg_path);
      return done(group);
    },
    { right: 'create group' },
  ),
  route('device', 'PATCH', 'orgs/:slug/device_groups', ({ params, body }) => editGroup(params.slug, '', body), update),
  route(
    'device',
    'PATCH',
    'orgs/:slug/device_groups/:path',
    ({ params, body }) => editGroup(params.slug, params.path, body),
    update,
  ),
  route(
    'device',
    'DELETE',
    'orgs/:slug/device_groups/:path',
    ({ params }) => {
      const group = deleteGroup(placeOf(params.slug).organisation, params.path);
      return { code: 'DELETED', message: `Group ${group.name} was deleted` };
    },
    { right: 'delete group' },
  ),
];
