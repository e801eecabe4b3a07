// Powertrains as their editor reads and orders them.
import { route, type Route } from '../core/route';
import { placeOf } from '../organisation/find';
import { catalogue } from './catalogue';
import { createPowertrain, orderIn } from './create';
import { powertrainOf } from './data';
import { changesIn, editPowertrain } from './edit';
import { later } from './jobs';
import { deletePowertrain } from './remove';

const one = 'orgs/:slug/powertrain/:id';

/**
 * The id arrives as text from the path and is looked up as a number. PATCH and DELETE come through
 * here too, so an unknown powertrain fails the request itself and no job is queued.
 */
const recordAt = ({ slug, id }: { slug: string; id: string }) => powertrainOf(placeOf(slug).organisation, Number(id));

export const routes: Route[] = [
  route(
    'device',
    'POST',
    'orgs/:slug/powertrain',
    ({ params, body }) => {
      const place = placeOf(params.slug);
      // Read before the job is queued, so that a malformed order is refused in the answer and not
      // in a later message.
      const order = orderIn(body);
      later(place, { action: 'add', name: order.record.name, run: () => createPowertrain(place, order) });
      return { message: 'The powertrain will be created' };
    },
    { right: 'create powertrain' },
  ),
  route('device', 'GET', 'orgs/:slug/powertrain/components', () => catalogue, { right: 'view device' }),
  route('device', 'GET', one, ({ params }) => recordAt(params), { right: 'view device' }),
  route(
    'device',
    'PATCH',
    one,
    ({ params, body }) => {
      const place = placeOf(params.slug);
      const record = recordAt(params);
      // The result is dropped: the call is there to refuse a bad body while the client still waits
      // for its answer.
      changesIn(body, record);
      // The job gets the id and the raw body, not the record read above, which may be out of date
      // by the time it runs.
      const run = () => editPowertrain(place.organisation, record.powertrain_id, body);
      later(place, { action: 'update', name: record.name, run });
      return { message: 'The powertrain will be updated' };
    },
    { right: 'update powertrain' },
  ),
  route(
    'device',
    'DELETE',
    one,
    ({ params }) => {
      const place = placeOf(params.slug);
      // The name is taken now because the outcome message needs it after the record is gone.
      const { name, powertrain_id } = recordAt(params);
      later(place, { action: 'delete', name, run: () => deletePowertrain(place.organisation, powertrain_id) });
      return { message: 'The powertrain will be deleted' };
    },
    { right: 'delete powertrain' },
  ),
];
