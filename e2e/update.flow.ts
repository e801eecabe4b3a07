/*
 * Lets the store report a newer version and checks how firmly the app asks for the update. With
 * 5.11.3 the notice can be declined; with 6.0.0 it stays, even after the store has been opened.
 * Each offer must be set before the app is opened.
 */
import { eventually, expectNoText, expectText, flow, phoneRecords, shown, type World } from './harness';

/**
 * The fault is used to give a successful answer: status 200 with the wanted version in its body.
 */
const offer = (cloud: World['cloud'], version: string) =>
  cloud.fault({ service: 'store', path: '^version', status: 200, body: { version } });
const production = { settings: { PRODUCTION_ENV_NAME: 'dev' } };

flow('a newer version in the store is offered, an important one insists', async ({ open, cloud, picture }) => {
  await offer(cloud, '5.11.3');
  const patient = await open(production);
  await expectText(patient, 'Update Veltrane Cloud Portal?');
  await picture(patient, 'update-offered');
  await shown(patient, 'No, thanks').click();
  await expectNoText(patient, 'Update Veltrane Cloud Portal?');

  // Takes away the first offer, so that the second app can only be told of 6.0.0.
  await cloud.clearFaults();
  await offer(cloud, '6.0.0');
  const insisting = await open(production);
  await expectText(insisting, 'Veltrane Cloud Portal needs an update');
  await insisting.getByText('Update', { exact: true }).click();
  await eventually('the store to be opened', async () =>
    (await phoneRecords(insisting, 'links')).some(({ args }) => String(args[0]).includes('/store/android')),
  );
  // Opening the store is not yet an update, so coming back must not get the user past the notice.
  await expectText(insisting, 'Veltrane Cloud Portal needs an update');
  await picture(insisting, 'update-forced');
});
