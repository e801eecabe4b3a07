// Profiles of single sensors, those offered for new ones, and what an optional sensor starts with.
import { assetsOf, sensorOf } from '../assets/data';
import { invalid, notFound } from '../core/errors';
import { isRecord } from '../core/fields';
import { uuidFor } from '../core/ids';
import { route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';
import { deviceTypes } from '../plant/identity';
import { narrowbandsOf } from '../plant/narrowbands';
import { entryFor, keepProfile, type Profile, profileOf } from '../plant/profiles';

/**
 * Built anew on each call, with id 0 instead of a real sensor's. The uuid is derived from the name
 * of the type, so that `profileBy` can find the same profile again later.
 */
const offered = () =>
  deviceTypes.map(({ name }) => ({
    ...profileOf({ id: 0, device_type: name, device_profile_uuid: uuidFor(`default profile ${name}`) }),
    name: `Standard ${name}`,
  }));

/**
 * Looks among the organisation's sensors first and takes the first that uses this uuid; the
 * offered profiles are only the fallback. An unknown uuid ends in a not-found error.
 */
function profileBy(slug: string, uuid: string): Profile {
  const { devices } = assetsOf(placeOf(slug).organisation.slug);
  for (const device of devices.values())
    if (device.device_profile_uuid === uuid && uuid !== '') return profileOf(sensorOf(slug, device.id));
  const profile = offered().find(candidate => candidate.uuid === uuid);
  if (!profile) throw notFound(`Profile ${uuid}`);
  return profile;
}

const isNarrowband = ({ port }: { port: string }) => port.startsWith('SNS_NARROWBAND');

/**
 * Both fields must move together: revision 3 is followed by revision 4 with sha "r4".
 */
const nextRevision = ({ revision }: Profile) => ({ revision: revision + 1, sha: `r${revision + 1}` });

/** The sender leaves out what the service keeps itself; it comes back in the answer. */
function save(saved: Profile, body: unknown): Profile {
  if (!isRecord(body) || !isRecord(body.profile_objects)) throw invalid('profile_objects is missing');
  const { sensor_configuration: entries } = body.profile_objects as Profile['profile_objects'];
  if (!Array.isArray(entries)) throw invalid('sensor_configuration must be a list');
  // Refuses the whole body instead of dropping these fields, so a sender can't believe that its
  // own revision or narrowbands were taken over.
  if ('sha' in body || 'revision' in body || entries.some(isNarrowband))
    throw invalid('The service keeps these fields');
  // Narrowband entries can't be in the body, so they are carried over from the saved profile.
  // Without this, each save would lose them.
  const kept = saved.profile_objects.sensor_configuration.filter(isNarrowband);
  // The order of the spreads matters: revision, sha and uuid come after the body and win over it.
  // A body with another uuid therefore still changes the profile that the path named. Two sent
  // entries and three kept narrowbands make a list of five.
  const profile = {
    ...(body as Profile),
    ...nextRevision(saved),
    uuid: saved.uuid,
    profile_objects: {
      ...(body.profile_objects as Profile['profile_objects']),
      sensor_configuration: [...entries, ...kept],
    },
  };
  keepProfile(profile);
  return profile;
}

/** A profile may be named by its sensor too, to change single fields. */
function patch(slug: string, deviceId: string, body: unknown): Profile {
  // The last part of the path is read as a sensor's id here, whereas PUT on the same path reads a
  // uuid.
  const profile = profileOf(sensorOf(slug, deviceId));
  if (!isRecord(body)) throw invalid('Nothing to change');
  const { profile_objects: objects } = profile;
  // Fields of the body land in `cloud_configuration` only, one level deep: a nested object
  // replaces the old one whole. The sensor configuration stays as it was, so the narrowbands need
  // no care here, unlike in `save`.
  const changed = {
    ...profile,
    ...nextRevision(profile),
    profile_objects: { ...objects, cloud_configuration: { ...objects.cloud_configuration, ...body } },
  };
  keepProfile(changed);
  return changed;
}

const portsByTemplate: Record<string, string> = {
  sns_mic_airborne: 'SNS_MIC_AIRBORNE',
  sns_mic_struct_borne: 'SNS_MIC_STRUCT_BORNE',
  sns_humidity: 'SNS_HUMIDITY',
};

/**
 * Finds the port for a template, then answers with what the given sensor has configured for it.
 */
function template(slug: string, id: string, query: URLSearchParams) {
  const module = query.get('sensor_module_name');
  // Matters only for "sns_temperature", which stands for two ports. Any other module name, or
  // none, means the ambient one.
  const temperature = module === 'Surface Temperature' ? 'SNS_TEMP_SURFACE' : 'SNS_TEMP_ENV';
  const port = id === 'sns_temperature' ? temperature : portsByTemplate[id];
  if (!port) throw notFound(`Template ${id}`);
  const { config } = entryFor(sensorOf(slug, query.get('device_id') ?? '').id, port);
  return { port, default_sensor_module: config };
}

const view = { right: 'view device_profile' };
const update = { right: 'update device_profile' };

export const routes: Route[] = [
  route(
    'device',
    'GET',
    'orgs/:slug/device_profiles',
    ({ query }) => {
      const type = query.get('compatible_device_type');
      // Without the parameter `type` is null and every offered profile is listed.
      return { results: offered().filter(profile => type === null || profile.compatible_device_type === type) };
    },
    view,
  ),
  route('device', 'GET', 'orgs/:slug/device_profiles/:uuid', ({ params }) => profileBy(params.slug, params.uuid), view),
  route(
    'device',
    'GET',
    'orgs/:slug/device_profiles/:uuid/edit',
    ({ params }) => profileBy(params.slug, params.uuid),
    view,
  ),
  route(
    'device',
    'PUT',
    'orgs/:slug/device_profiles/:uuid',
    ({ params, body }) => save(profileBy(params.slug, params.uuid), body),
    update,
  ),
  route(
    'device',
    'PATCH',
    'orgs/:slug/device_profiles/:id',
    ({ params, body }) => patch(params.slug, params.id, body),
    update,
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/device_sensor_templates/type/:id',
    ({ params, query }) => template(params.slug, params.id, query),
    view,
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/devices/:id/device_narrowbands',
    ({ params }) => ({ narrowbands: narrowbandsOf(sensorOf(params.slug, params.id)) }),
    {
      right: 'view device',
    },
  ),
];
