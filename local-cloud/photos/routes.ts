// Photos that document how sensors are installed. Their files go to addresses that are handed out here.
import { sensorOf } from '../assets/data';
import { route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';
import { announcePhotos, deletePhotos, photosOfMany, shownPhotos } from './data';

const path = 'orgs/:slug/devices/:id/device_photos_meta';
const view = { right: 'view device' };
const update = { right: 'update sensor settings' };

export const routes: Route[] = [
  // For tests: the names of a sensor's photos, as the app gets them.
  route(
    'control',
    'GET',
    'photos/:slug/:id',
    ({ params }) => shownPhotos(sensorOf(params.slug, params.id)).map(({ name }) => name),
    { open: true },
  ),
  route(
    'device',
    'GET',
    'orgs/:slug/devices/photos',
    ({ params, query }) => ({
      device_photos_meta: photosOfMany(
        placeOf(params.slug).organisation.slug,
        (query.get('device_ids') ?? '').split(',').map(Number),
      ),
    }),
    view,
  ),
  route(
    'device',
    'GET',
    path,
    ({ params }) => ({ device_photos_meta: shownPhotos(sensorOf(params.slug, params.id)) }),
    view,
  ),
  route(
    'device',
    'POST',
    path,
    ({ params, body }) => ({ device_photos_meta: announcePhotos(sensorOf(params.slug, params.id), body) }),
    update,
  ),
  route(
    'device',
    'DELETE',
    path,
    ({ params, body }) => {
      deletePhotos(sensorOf(params.slug, params.id), body);
      return { message: 'Deleted' };
    },
    update,
  ),
];
