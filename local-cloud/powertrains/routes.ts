// Powertrains as their editor reads them. A deletion is only accepted here: a message tells later how it went.
import { assetsOf } from '../assets/data';
import { deleteGroup } from '../assets/edits';
import { parentPath, type Group } from '../assets/records';
import { broadcast } from '../core/channels';
import { notFound } from '../core/errors';
import { uuidFor } from '../core/ids';
import { route, type Route } from '../core/route';
import type { Organisation } from '../organisation/data';
import { audience, placeOf } from '../organisation/find';

function findPowertrain(organisation: Organisation, id: string): Group {
  const group = [...assetsOf(organisation.slug).groups.values()].find(
    ({ powertrain_id }) => powertrain_id === Number(id),
  );
  if (!group) throw notFound(`Powertrain ${id}`);
  return group;
}

const workdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'];

function recordOf(organisation: Organisation, machine: Group) {
  const parts = [...assetsOf(organisation.slug).groups.values()].filter(
    ({ fq_dg_path }) => parentPath(fq_dg_path) === machine.fq_dg_path,
  );
  return {
    powertrain_id: machine.powertrain_id,
    name: machine.name,
    rpm_min: 600,
    rpm_max: 3000,
    override_cpm: true,
    default_cpm: 1480,
    cpm_device_id: null,
    cpm_global_dpid: null,
    firmware_uuid: uuidFor('firmware 2.4.0'),
    assets: parts.map(({ id, name, asset_type }, index) => ({
      id,
      name,
      serial_number: `PT-${id}`,
      component_class: asset_type,
      component_subclass: name,
      manufacturer: 'Northwind',
      model: `N${100 + index}`,
      asset_type,
      asset_seq_id: index + 1,
      mount_points: ['Drive End', 'Non-drive End'],
    })),
    profile_config_json: {
      acc_g_range: 16,
      logging_interval_bat_fe: ['08:00', '16:00'],
      sampling_interval_bat_fe: 'Every 1 hr',
      operating_hours: { start: 6, end: 22, days: workdays },
      cloud_update_interval_bat_fe: { hour: 8, minute: 0, days: workdays },
    },
  };
}

function deleteLater(organisation: Organisation, { id, name, suborg_uuid }: Group) {
  setTimeout(() => {
    const group = assetsOf(organisation.slug).groups.get(id);
    if (!group) return;
    deleteGroup(organisation, group.fq_dg_path);
    broadcast(audience(organisation, suborg_uuid), {
      module: 'powertrain',
      payload: { success: true, message: `${name} was deleted` },
    });
  }, 500);
}

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/powertrain/:id',
    ({ params }) => {
      const { organisation } = placeOf(params.slug);
      return recordOf(organisation, findPowertrain(organisation, params.id));
    },
    { right: 'view device' },
  ),
  route(
    'device',
    'DELETE',
    'orgs/:slug/powertrain/:id',
    ({ params }) => {
      const { organisation } = placeOf(params.slug);
      deleteLater(organisation, findPowertrain(organisation, params.id));
      return { message: 'The powertrain will be deleted' };
    },
    { right: 'delete powertrain' },
  ),
];
