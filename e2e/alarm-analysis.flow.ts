/*
 * Charts six sensors of devices 61 and 62 on a tablet, then follows a link to the asset alarms and
 * picks an alarm that leads to device 63. The analysis that opens must be the alarm's own, not the
 * one already showing.
 */
import { expectText, flow } from './harness';
import { alarmCard, alarmCards, alarmLeadingTo, chooseOfAlarm } from './harness/alarms';
import { websockets } from './harness/websockets';
import { chartPage, confirmSensors, openWorkflow, sensorBox } from './harness/analysis';

flow('an alarm opens the analysis of its own sensor, though another one is open', async world => {
  const { openSignedIn, cloud, picture } = world;
  const page = await openSignedIn('admin@acme.test', { size: 'tablet' });
  await openWorkflow(page, 'VA_CARD');
  for (const axis of ['61/0', '61/1', '61/2', '62/0', '62/1', '62/2']) await sensorBox(page, axis).click();
  await confirmSensors(page);
  const trendline = chartPage(page, 'VA trendline graph').getByRole('img').first();
  await trendline.waitFor();

  await cloud.post('link', { url: cloud.portalLink('acme/app/alarms?alarm_type=ASSET') });
  await expectText(page, 'Asset Alarms');
  await alarmCards(page).first().waitFor();
  await websockets(cloud, 'device');
  const name = await alarmLeadingTo(cloud, 'vibrationAnalysis', 63);
  await alarmCard(page, name).waitFor();
  await chooseOfAlarm(page, name, 'Vibration Analysis');
  // The charts opened first belong to 61 and 62, so a view that merely came back to the front
  // would never show this heading.
  await expectText(page, 'Compressor Screw Drive End - Axial, Horizontal, Vertical');
  await picture(page, 'alarm-analysis');
});
