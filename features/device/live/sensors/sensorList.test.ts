/*
 * Follows one built-in profile through three stages: sensor cards, the read plan of a card, and
 * the timed progress steps made from that plan. The boolean handed to each stage selects test
 * mode, which splits the accelerometer by rate and narrows a read to the tapped card. The tests
 * share this profile, so a change to it can shift the expected names, ids and seconds together.
 */
import { builtInAllODREnabledProfile } from '../builtInProfile';
import { datapointsToLiveToVASteps } from '../progress/steps';
import { changeSteps } from '../progress/useProgress';
import { LastLive2VAStepType } from '../reading/constants';
import { getBulkDatapoints } from '../reading/readPlan';
import { extractSensorListFromProfile } from './extractSensorListFromProfile';

const profile = builtInAllODREnabledProfile;

test('live mode shows one accelerometer, test mode one for each rate', () => {
  const live = extractSensorListFromProfile(profile, false);
  expect(live.map(({ name }) => name)).toEqual([
    'Accelerometer',
    'Surface Temperature',
    'Humidity',
    'Environment Temperature',
    'Airborne',
    'Structure borne',
    'Analog Input',
  ]);
  // The card keeps 100 before 400, whereas the plan below reads 400 first, so the sorting by rate
  // belongs to `getBulkDatapoints` and not to the card.
  expect(live[0]?.description).toBe('ODR: 25600, 3200, 100, 400');
  const test = extractSensorListFromProfile(profile, true);
  // Six cards stay as they are and the accelerometer becomes four, one for each rate: 6 + 4 = 10.
  expect(test).toHaveLength(10);
  expect(test[1]).toMatchObject({ name: 'Accelerometer: 3200 ODR', selected_sensor_dpid: 3000003 });
});

test('a whole read goes from the fastest rate down, with its steps timed', () => {
  const card = extractSensorListFromProfile(profile, false)[0]!;
  const plan = getBulkDatapoints(profile, card, false);
  // Four rates with three axes each make 12 entries, and the structure-borne microphone, which has
  // no rate, comes thirteenth.
  expect(plan.map(({ odr, axisIndex }) => [odr, axisIndex])).toEqual([
    ...[25600, 3200, 400, 100].flatMap(odr => [1, 2, 3].map(axis => [odr, axis])),
    [undefined, 1],
  ]);
  const steps = datapointsToLiveToVASteps(plan, LastLive2VAStepType.DATA_INGESTION, false);
  // A numeric id is the count of datapoints read when the step ends, hence 3, 6, 9, 12 and 13.
  expect(steps.map(({ id, text, estTimeSeconds }) => [id, text, Number(estTimeSeconds.toFixed(2))])).toEqual([
    [3, 'Fetching 25600 Hz accel. data', 12.16],
    [6, 'Fetching 3200 Hz accel. data', 12.38],
    [9, 'Fetching 400 Hz accel. data', 10.34],
    [12, 'Fetching 100 Hz accel. data', 50.06],
    [13, 'Fetching Structure borne mic. data', 4.15],
    ['cloud_post', 'Uploading sensor data to cloud for VA', 18],
  ]);
  const done = changeSteps(steps, { done: 3 });
  expect(done.slice(0, 3).map(({ status }) => status)).toEqual(['SUCCESS', 'PROGRESS', 'INIT']);
  const retrying = changeSteps(done, { retrying: 6 });
  // A retry adds 70 seconds to the estimate of the step: 12.38 becomes 82.38.
  expect(retrying[1]).toMatchObject({ status: 'RETRYING', estTimeSeconds: expect.closeTo(82.38, 1) });
});

test('only what was tapped is read in test mode', () => {
  const cards = extractSensorListFromProfile(profile, true);
  const planOf = (name: string) =>
    getBulkDatapoints(
      profile,
      cards.find(card => card.name === name)!,
      true,
    );
  expect(planOf('Accelerometer: 3200 ODR').map(({ dpid }) => dpid)).toEqual([3000003, 3000004, 3000005]);
  expect(planOf('Structure borne').map(({ dpid }) => dpid)).toEqual([3000013]);
});
