import { eventually, expectText, flow, signIn } from './harness';
import type { Cloud } from './harness/cloud';

const portalLink = (cloud: Cloud, path: string) => `${cloud.url.replace('127.0.0.1', 'dev.localhost')}/${path}`;

flow('an alarm link of another organisation waits for the sign-in and opens there', async ({ open, cloud, picture }) => {
  const page = await open({ size: 'tablet', link: portalLink(cloud, 'beta/app/alarms?alarm_type=SENSOR') });
  await signIn(page, 'admin@acme.test');
  await expectText(page, 'Beta');
  await expectText(page, 'Alarms');
  await eventually('the switch is told', async () => (await cloud.requests('POST', 'orgs/beta/mark_last_switch_to')).length > 0);
  await picture(page, 'alarm-link');
});

flow('links to tabs of a sensor open them one after the other', async ({ openSignedIn, cloud }) => {
  const page = await openSignedIn('admin@acme.test');
  const tabs = { settings: 'deviceSettings', data: 'deviceData', activity: 'deviceLogs' };
  for (const [word, tab] of Object.entries(tabs)) {
    await cloud.post('link', { url: portalLink(cloud, `acme/devices/3/${word}`) });
    await page.locator(`[data-testid="DEVICE_DETAILS/${tab}"][aria-selected="true"]`).waitFor();
  }
});
