// The organisations' own dashboards, and which one each person opens first.
import { uuidFor } from '../core/ids';
import { assetsOf } from '../assets/data';
import { inWorld, worldSize } from '../core/world';
import { organisations } from '../organisation/data';
import { comparisons } from './comparisons';
import {
  alarmMap,
  batteries,
  brokenWidget,
  everyKind,
  healthTrend,
  type Item,
  itemsOf,
  manyLines,
  openAlarmCount,
  plantHealth,
  severityAge,
  temperatures,
  waterfall,
} from './sampleItems';

/**
 * The routes change these objects in place, so a dashboard handed out by dashboardsOf is the
 * stored one and not a copy.
 */
export type Dashboard = {
  dashboard_uuid: string;
  name: string;
  role_uuids: string[];
  meta_data: unknown;
  items: Item[];
};

/**
 * Taking the type from the second parameter of itemsOf lets a list hold 'separator' beside
 * widgets.
 */
const samples: Record<string, Parameters<typeof itemsOf>[1]> = {
  'Plant Overview': [openAlarmCount, brokenWidget, plantHealth, batteries, waterfall(3), severityAge, temperatures],
  'Machine Health': [plantHealth, healthTrend, severityAge],
  'Leak Detection': [openAlarmCount],
  Sites: [alarmMap, healthTrend],
  'Side by Side': comparisons,
  'Every Kind': everyKind,
  Empty: ['separator'],
};

/**
 * The spread makes a new object, so the extra dashboard never gets into the samples themselves.
 */
const samplesOfThisWorld = () => (worldSize() === 'large' ? { ...samples, 'Many Lines': manyLines } : samples);

/** Dashboards of new organisations are made in the portal: they start with none. */
const dashboards = inWorld(
  () =>
    new Map(
      organisations().map(({ slug, roles }) => [
        slug,
        Object.entries(samplesOfThisWorld()).map(([name, widgets]): Dashboard => ({
          dashboard_uuid: uuidFor(`dashboard ${slug} ${name}`),
          name,
          role_uuids: roles.map(({ role_id }) => role_id),
          meta_data: {},
          items: itemsOf(`${slug} ${name}`, widgets, assetsOf(slug).devices.keys().next().value),
        })),
      ]),
    ),
);

/**
 * Returns the stored array itself, and callers add to it and remove from it. An organisation
 * without an entry therefore gets its empty array stored before it is returned: otherwise each
 * call would make another one, and a dashboard pushed onto it would be lost.
 */
export function dashboardsOf(organisationSlug: string): Dashboard[] {
  const known = dashboards().get(organisationSlug);
  if (known) return known;
  const none: Dashboard[] = [];
  dashboards().set(organisationSlug, none);
  return none;
}

/**
 * Keyed by organisation and email together, so one person can open a different dashboard first in
 * each organisation.
 */
const chosen = inWorld(() => new Map<string, string>());

/** Until somebody chooses, the overview opens first. */
export const defaultOf = (organisationSlug: string, email: string): string | undefined =>
  chosen().get(`${organisationSlug} ${email}`) ??
  dashboardsOf(organisationSlug).find(({ name }) => name === 'Plant Overview')?.dashboard_uuid;

/**
 * A later choice replaces the earlier one. The uuid is stored as given, so the caller has to look
 * the dashboard up first, and both functions need the same form of the organisation's slug to meet
 * at the same key.
 */
export const chooseDefault = (organisationSlug: string, email: string, uuid: string) =>
  void chosen().set(`${organisationSlug} ${email}`, uuid);
