// Everything that the local cloud serves. A new feature adds its routes here.
import { routes as activity } from './activity/routes';
import { routes as alarms } from './alarms/routes';
import { routes as analysis } from './analysis/routes';
import { routes as assets } from './assets/routes';
import { routes as assistant } from './assistant/routes';
import { routes as userGroups } from './assets/userGroups';
import { routes as control, sockets as controlSockets } from './control/routes';
import type { Route, SocketRoute } from './core/route';
import { routes as expressions } from './data/expressions';
import { routes as data } from './data/routes';
import { routes as deviceProfiles } from './devices/profiles';
import { routes as deviceSettings } from './devices/settings';
import { routes as analyticsQueries } from './dashboards/analytics/routes';
import { routes as genericDashboards } from './dashboards/genericRoutes';
import { routes as dashboards } from './dashboards/routes';
import { routes as files } from './files/routes';
import { routes as identity } from './identity/routes';
import { broker } from './live/broker';
import { sockets as live } from './live/routes';
import { routes as notification } from './notification/routes';
import { routes as organisation } from './organisation/routes';
import { routes as photos } from './photos/routes';
import { routes as pictures } from './pictures/routes';
import { routes as portal } from './portal/routes';
import { routes as powertrains } from './powertrains/routes';
import { routes as provisioning } from './provisioning/routes';
import { routes as sensors, sockets as sensorSockets } from './sensors/routes';

/**
 * Each feature exports its list under the same name, `routes`, hence the aliases in the imports.
 * Spreading joins them into one flat list that keeps the order of the groups and the order within
 * each. A new feature needs both steps, the import and the spread: with the import alone its paths
 * would be missing from this list.
 */
export const routes: Route[] = [
  ...control,
  ...identity,
  ...organisation,
  ...assets,
  ...assistant,
  ...userGroups,
  ...deviceProfiles,
  ...deviceSettings,
  ...alarms,
  ...analysis,
  ...data,
  ...expressions,
  ...genericDashboards,
  ...dashboards,
  ...analyticsQueries,
  ...activity,
  ...notification,
  ...files,
  ...pictures,
  ...photos,
  ...powertrains,
  ...provisioning,
  ...sensors,
  ...portal,
];

/**
 * Sockets have a type of their own and so a separate list. Control and sensors export both kinds,
 * and each must be added to its own list. `broker` is a single socket route, not a list, so it
 * stands here without a spread.
 */
export const sockets: SocketRoute[] = [...controlSockets, ...sensorSockets, ...live, broker];
