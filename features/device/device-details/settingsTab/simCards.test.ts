/*
 * Checks which card networkOf picks for a slot, and when it hands back the very object it was
 * given.
 */
import { SIMSlotType } from '@/core/config/enums';
import { sampleDevice } from '@/test/sampleSite';
import { networkOf, noNetwork } from './simCards';

/**
 * The APN carries the slot, as in "apn 2", so two cards never compare as equal.
 */
const sim = (slot_id: number | string) => ({ ...noNetwork.sim, slot_id, APN: `apn ${slot_id}` });
const device = (...SIMS: object[]) =>
  sampleDevice(1, '', { network_details: { connected_via: 'CELLULAR', cellular_section: { IMEI: '49', SIMS } } });
const { SIM1, SIM2 } = SIMSlotType;

test('the chosen slot is found by number or text, and a missing card leaves the last one', () => {
  const first = networkOf(device(sim(1), sim('2')), SIM1, noNetwork);
  expect(first).toEqual({ imei: '49', sim: sim(1) });
  expect(networkOf(device(sim(1), sim('2')), SIM2, first).sim).toEqual(sim('2'));
  const only = device(sim(1));
  const shown = networkOf(only, SIM1, noNetwork);
  // Asks for the same object, not an equal one, because the component compares by identity to
  // decide whether to set its state again.
  expect(networkOf(only, SIM2, shown)).toBe(shown);
});

test('a sensor on WiFi has no cards', () =>
  expect(networkOf(sampleDevice(1, '', { network_details: { connected_via: 'WIFI' } }), SIM1, noNetwork)).toBe(
    noNetwork,
  ));
