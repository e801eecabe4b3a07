// The organisations' own dashboards: reading and editing them and their items.
import { notFound } from '../core/errors';
import { filledText, isRecord, listOr, text, texts } from '../core/fields';
import { uuidFor } from '../core/ids';
import { route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';
import { chooseDefault, type Dashboard, dashboardsOf, defaultOf } from './data';
import { assetHealth, healthTrend, severityAge } from './fleetHealth';
import type { Item } from './sampleItems';

/**
 * Choosing which dashboard opens first needs only this right too, because it changes nothing for
 * others.
 */
const view = { right: 'view dashboard' };
const update = { right: 'update dashboard' };

/**
 * Dashboards are kept by the slug of the organisation, so the slug of a part of it has to be
 * turned into that one before any lookup.
 */
const organisationOf = (slug: string) => placeOf(slug).organisation.slug;

/**
 * Hands out the stored object, so what a route assigns to it is saved at once. An unknown uuid
 * ends in an error and never in undefined.
 */
function dashboardOf(slug: string, uuid: string): Dashboard {
  const dashboard = dashboardsOf(organisationOf(slug)).find(({ dashboard_uuid }) => dashboard_uuid === uuid);
  if (!dashboard) throw notFound(`Dashboard ${uuid}`);
  return dashboard;
}

/**
 * The request names only the item, so each dashboard of the organisation is searched. The
 * dashboard comes back too, because deleting the item means taking it out of that dashboard's
 * list.
 */
function itemOf(slug: string, uuid: string): { dashboard: Dashboard; item: Item } {
  for (const dashboard of dashboardsOf(organisationOf(slug))) {
    const item = dashboard.items.find(({ dashboard_item_uuid }) => dashboard_item_uuid === uuid);
    if (item) return { dashboard, item };
  }
  throw notFound(`Dashboard item ${uuid}`);
}

/**
 * A config that is missing or is not an object becomes an empty one, so a stored item always has
 * an object here.
 */
const configIn = (body: unknown) => (isRecord(body) && isRecord(body.config) ? body.config : {});

/**
 * Only builds the item; the caller has to push it. The number of items is part of the text for the
 * uuid, so two items made in the same millisecond still differ, as long as the first is pushed
 * before the second is made.
 */
function newItem(dashboard: Dashboard, body: unknown): Item {
  const uuid = uuidFor(`item ${dashboard.dashboard_uuid} ${Date.now()} ${dashboard.items.length}`);
  return { dashboard_item_uuid: uuid, local_item_uuid: uuid, config: configIn(body) };
}

/**
 * Changes the items that it knows and adds the others. Items that the body does not mention stay
 * as they are: with A and B stored, sending A and one without a uuid leaves three.
 */
function saveItems(dashboard: Dashboard, body: unknown) {
  for (const entry of listOr(body, 'dashboard_items')) {
    // An entry that is not an object matches nothing, so it is added as a new item with an empty
    // config.
    const known = dashboard.items.find(
      ({ dashboard_item_uuid }) => isRecord(entry) && entry.dashboard_item_uuid === dashboard_item_uuid,
    );
    // Only the config is replaced; the item keeps its ids and its place in the list.
    if (known) known.config = configIn(entry);
    else dashboard.items.push(newItem(dashboard, entry));
  }
  return { dashboard_items: dashboard.items };
}

/**
 * The time in the text for the uuid lets a name be used again later. All fields are read before
 * the push, so an error while reading them leaves the list as it was.
 */
function createDashboard(slug: string, body: unknown): Dashboard {
  const all = dashboardsOf(organisationOf(slug));
  const name = filledText(body, 'name');
  const dashboard: Dashboard = {
    dashboard_uuid: uuidFor(`dashboard ${slug} ${name} ${Date.now()}`),
    name,
    role_uuids: texts(body, 'dashboard_types'),
    meta_data: isRecord(body) ? body.meta_data : {},
    items: [],
  };
  // This is the whole of saving, because the array is the stored one.
  all.push(dashboard);
  return dashboard;
}

/**
 * No handler has a separate step for saving: they change the objects and arrays that dashboardsOf
 * keeps.
 */
export const routes: Route[] = [
  route(
    'org',
    'GET',
    'orgs/:slug/dashboard/dashboard_type/:role',
    ({ params, caller }) => {
      // Choices are stored under the organisation's slug, so the default has to be asked for with
      // that slug and not with the one in the path.
      const slug = organisationOf(params.slug);
      return dashboardsOf(slug)
        .filter(({ role_uuids }) => role_uuids.includes(params.role))
        .map(({ dashboard_uuid, name, role_uuids }) => ({
          dashboard_uuid,
          name,
          role_uuids,
          is_default: dashboard_uuid === defaultOf(slug, caller.email),
        }));
    },
    view,
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/user_dashboard',
    ({ params, body, caller }) => {
      // Looking the dashboard up first means that an unknown uuid ends in an error before anything
      // is chosen.
      const { dashboard_uuid } = dashboardOf(params.slug, text(body, 'dashboard_uuid'));
      chooseDefault(organisationOf(params.slug), caller.email, dashboard_uuid);
      return { dashboard_uuid };
    },
    view,
  ),
  route(
    'org',
    'GET',
    'orgs/:slug/dashboard/:uuid/dashboard_items',
    ({ params }) => ({
      dashboard_items: dashboardOf(params.slug, params.uuid).items,
    }),
    view,
  ),

  route('org', 'POST', 'orgs/:slug/dashboard', ({ params, body }) => createDashboard(params.slug, body), {
    right: 'create dashboard',
  }),
  route(
    'org',
    'PUT',
    'orgs/:slug/dashboard/:uuid',
    ({ params, body }) => Object.assign(dashboardOf(params.slug, params.uuid), { name: filledText(body, 'name') }),
    update,
  ),
  route(
    'org',
    'DELETE',
    'orgs/:slug/dashboard/:uuid',
    ({ params }) => {
      const all = dashboardsOf(organisationOf(params.slug));
      // The dashboard comes out of this same array, so indexOf finds it. If it does not exist,
      // dashboardOf throws before splice runs; an index of -1 would remove the last dashboard
      // instead.
      all.splice(all.indexOf(dashboardOf(params.slug, params.uuid)), 1);
      return { message: 'Deleted' };
    },
    { right: 'delete dashboard' },
  ),
  route(
    'org',
    'PUT',
    'orgs/:slug/dashboard/:uuid/dashboard_items',
    ({ params, body }) => saveItems(dashboardOf(params.slug, params.uuid), body),
    update,
  ),
  route(
    'org',
    'POST',
    'orgs/:slug/dashboard_item',
    ({ params, body }) => {
      const dashboard = dashboardOf(params.slug, text(body, 'dashboard_uuid'));
      // The item has to be made before the push, since its uuid counts the items that are already
      // there.
      const item = newItem(dashboard, body);
      dashboard.items.push(item);
      return item;
    },
    update,
  ),
  route(
    'org',
    'PUT',
    'orgs/:slug/dashboard_item/:uuid',
    ({ params, body }) => Object.assign(itemOf(params.slug, params.uuid).item, { config: configIn(body) }),
    update,
  ),
  route(
    'org',
    'DELETE',
    'orgs/:slug/dashboard_item/:uuid',
    ({ params }) => {
      const { dashboard, item } = itemOf(params.slug, params.uuid);
      // The item was found in this very list, so indexOf compares the same object and cannot give
      // -1.
      dashboard.items.splice(dashboard.items.indexOf(item), 1);
      return { message: 'Deleted' };
    },
    update,
  ),
  route(
    'org',
    'GET',
    'orgs/:slug/dashboard_widgets/:uuid',
    ({ params }) => itemOf(params.slug, params.uuid).item,
    view,
  ),

  route('device', 'GET', 'orgs/:slug/asset_health', ({ params }) => assetHealth(params.slug), view),
  route('device', 'GET', 'orgs/:slug/plant_health_trend', ({ params }) => healthTrend(params.slug), view),
  route('device', 'GET', 'orgs/:slug/asset_severity_age', ({ params }) => severityAge(params.slug), view),
];
