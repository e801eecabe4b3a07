// The public image store: a drawing of each machine and where its sensors sit on it.
import { notFound } from '../core/errors';
import { Reply, route, type Route } from '../core/route';
import { assetsOf } from '../assets/data';
import { groupIdOf } from '../assets/records';
import { findPlace } from '../organisation/find';
import { drawMachine } from './drawing';

const open = { open: true };
/**
 * Pairs of left and top, given to sensors in order. There are eight, and the markers are cut to
 * that number, so add a pair here to show more.
 */
const spots = [
  [14, 36],
  [30, 52],
  [52, 40],
  [62, 60],
  [80, 50],
  [82, 28],
  [40, 70],
  [22, 70],
] as const;

/** Some machines were never drawn. */
function drawnGroup(slug: string, path: string) {
  const place = findPlace(slug);
  const assets = place && assetsOf(place.organisation.slug);
  const group = assets?.groups.get(groupIdOf(path));
  // The path is compared again because the group was found by an id derived from it. Groups whose
  // id is a multiple of 5, such as 10, have no image.
  if (!assets || group?.fq_dg_path !== path || group.id % 5 === 0) throw notFound('The image');
  // Takes the sensors placed directly in this group, not those in groups below it.
  return { group, sensors: [...assets.devices.values()].filter(({ fq_dg_path }) => fq_dg_path === path) };
}

export const routes: Route[] = [
  route(
    'images',
    'GET',
    ':environment/:slug/:path/image.jpg',
    ({ params }) =>
      new Reply(200, drawMachine(drawnGroup(params.slug, params.path).group.id), { 'Content-Type': 'image/png' }),
    open,
  ),
  route(
    'images',
    'GET',
    ':environment/:slug/:path/data.json',
    ({ params }) => {
      // The same check as for the image, so markers exist exactly where a drawing does.
      const { group, sensors } = drawnGroup(params.slug, params.path);
      const markers = sensors
        .slice(0, spots.length)
        .map(({ id }, index) => ({ sensor_id: id, left: spots[index]![0], top: spots[index]![1] }));
      // The group's name comes as one more marker, without a sensor_id, and is sent even if the
      // group has no sensors.
      return { markers: [...markers, { label: group.name, left: 2, top: 2 }] };
    },
    open,
  ),
];
