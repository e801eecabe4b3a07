// What a sensor is asked for while it runs: its profile, its clock, a new start.
import { modules } from '../packets';
import { type Answer, isFilled } from './types';

const { SensorDataLogger } = modules;

const noProfile = '0'.repeat(36);
const goneMs = 3000;

const profileGet: Answer = {
  modules: [SensorDataLogger],
  delayMs: 800,
  reply: ({ state }) => ({ profile: state.profile ?? {} }),
};

const isDummy = (profile: unknown) => (profile as { uuid?: unknown } | undefined)?.uuid === noProfile;

const profileSet: Answer = {
  modules: [SensorDataLogger],
  delayMs: 800,
  reply: ({ state }, { profile }) => {
    if (typeof profile !== 'object' || profile === null) return { error_code: 1 };
    // Older firmware has no other way to be restarted.
    if (!isDummy(profile)) Object.assign(state, { profile, profile_id: state.profile_id || 'from the phone' });
    return {};
  },
  afterwards: sensor => sensor.restart(1500, goneMs),
};

const reboot: Answer = {
  modules: [SensorDataLogger],
  reply: () => undefined,
  afterwards: sensor => sensor.restart(500, goneMs),
};

/** `+QLTS: "2024/03/05,09:07:02+22,0"`; the zone after the time changes nothing. */
const clock = /"(\d{4})\/(\d\d)\/(\d\d),(\d\d):(\d\d):(\d\d)/;

const time: Answer = {
  modules: [SensorDataLogger],
  delayMs: 150,
  reply: ({ state }, { current_time: text }) => {
    const [, year, month, day, ...rest] = clock.exec(isFilled(text) ? text : '') ?? [];
    if (!year) return { error_code: 1 };
    state.clockOffsetMs = Date.parse(`${year}-${month}-${day}T${rest.join(':')}Z`) - Date.now();
    return {};
  },
};

export const runningAnswers = {
  m2d_profile_get: profileGet,
  m2d_profile_set: profileSet,
  m2d_reboot: reboot,
  m2d_time: time,
};
