/*
 * Guards the renumbering of the sample sensors: each organisation's widgets may name only its own
 * devices, and each datapoint must belong to the device named beside it.
 */
import { assetsOf } from '../assets/data';
import { dashboardsOf } from './data';

test.each(['acme', 'beta'])('the readings of %s come from its own sensors', slug => {
  const items = dashboardsOf(slug).find(({ name }) => name === 'Plant Overview')!.items;
  const told = JSON.stringify(items.map(({ config }) => config.dataConfig));
  const ids = [...told.matchAll(/"deviceId":(\d+)/g)].map(([, id]) => Number(id));
  const dpids = [...told.matchAll(/"(?:dpid|datapointId)":(\d+)/g)].map(([, id]) => Number(id));
  // One from the waterfall and two from the temperatures. Without this count, finding nothing
  // would pass the checks below.
  expect(ids).toHaveLength(3);
  expect(ids.filter(id => !assetsOf(slug).devices.has(id))).toEqual([]);
  expect(dpids.map(dpid => Math.floor(dpid / 100))).toEqual(ids);
});
