// What the asset tree costs in the store: its first build, one message, and one level read again.
import { DeviceAndGroupListActions as Lists, MergedAssetListActions as Merged } from '@/features/device/assets/actions';
import { initialMergedState } from '@/features/device/assets/merged/initialState';
import { mergedAssetListReducer as reduce } from '@/features/device/assets/merged/reducer';
import type { MergedAssetListState } from '@/features/device/assets/types';
import { sampleSite } from '@/test/sampleSite';
import { median } from './lib/median';

console.debug = () => {};

const runs = 61;

const time = (work: () => void) => {
  const start = performance.now();
  work();
  return performance.now() - start;
};

/** As answers arrive: records that nobody has seen before. */
const site = (groupCount: number, deviceCount: number) => {
  const { groups, devices } = sampleSite(groupCount, deviceCount);
  return JSON.parse(JSON.stringify({ groups, devices })) as ReturnType<typeof sampleSite>;
};

const requested = [Lists.getDeviceList('acme'), Lists.getGroupList('acme')].reduce(reduce, initialMergedState);

const load = ({ groups, devices }: ReturnType<typeof site>): MergedAssetListState =>
  [
    Lists.handleGroupListWithExtraDataSuccess({ results: groups }),
    Lists.handleDeviceListSuccess({ results: devices }),
  ].reduce(reduce, requested);

/** Returns a function that can be measured again and again. */
const firstBuild = (deviceCount: number) => () => {
  const answers = site(1000, deviceCount);
  return time(() => load(answers));
};

const oneMessage = (deviceCount: number) => {
  let state = load(site(1000, deviceCount));
  let run = 0;
  return () => {
    run += 1;
    const message = Merged.updateDeviceInAssetList([
      { id: run * 97, provisioning_status: run % 2 ? 'PROVISIONED' : 'PROV-FAILED' },
    ]);
    return time(() => {
      state = reduce(state, message);
    });
  };
};

const oneLevel = (deviceCount: number) => {
  const state = reduce(load(site(1000, deviceCount)), Lists.getFQDGDeviceListProgress());
  return () => {
    const answer = Lists.getFQDGDeviceListSuccess({ results: site(1000, deviceCount).devices.slice(0, 500) });
    return time(() => reduce(state, answer));
  };
};

const rows = [
  ['first build', firstBuild, 60],
  ['one message or push', oneMessage, 5],
  ['a level of 500 sensors read again', oneLevel, 5],
] as const;

// Not up to 20,000: Node gives each list of more than 16,000 entries memory of its own, and a single copy of one then
// costs 200 times as much. Browsers do so from 32,000 on.
for (const [name, measurement, goalMs] of rows) {
  const [half, whole] = [measurement(5_000), measurement(10_000)];
  const times: [number[], number[]] = [[], []];
  // Measured by turns, so that a busy moment of the machine affects both.
  for (let run = 0; run < runs; run += 1) {
    times[0].push(half());
    times[1].push(whole());
  }
  const [halfMs, ms] = times.map(median) as [number, number];
  console.log(
    `${name}: ${ms.toFixed(1)} ms (goal: ${goalMs}); ${(ms / halfMs).toFixed(1)} times as much as with half the sensors (goal: at most 2.2)`,
  );
}
