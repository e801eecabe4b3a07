import { flow } from './harness';
import { alarmCards, openAlarms } from './harness/alarms';

flow('alarms that could not be read come by themselves, while the user only waits', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await cloud.fault({ path: 'device_alarms', status: 503, times: 4 });
  await openAlarms(page).catch(() => undefined);
  await alarmCards(page).first().waitFor({ timeout: 40_000 });
});
