// The simulated sensors, as a flow uses them.
import type { Page } from 'playwright-core';
import type { Cloud } from './cloud';

interface SensorView {
  name: string;
  light: string;
  isConnected: boolean;
  hasWifi: boolean;
  state: Record<string, unknown>;
  log: { time: number; text: string }[];
}

export const sensorOf = (cloud: Cloud, id: string) => {
  const path = `sensors/${encodeURIComponent(id)}`;
  return {
    read: () => cloud.get<SensorView>(path),
    /** `{ isHeld: true }` takes it back to its factory settings. */
    pressButton: (how: { isHeld?: boolean } = {}) => cloud.post(`${path}/button`, how),
    sleep: () => cloud.post(`${path}/sleep`),
    drop: (error?: string) => cloud.post(`${path}/drop`, error === undefined ? {} : { error }),
    /** `{ kind: 'silent', request: 'm2d_dev_info', times: 4 }` */
    fault: (fault: { kind: string; request?: string; value?: unknown; times?: number }) =>
      cloud.post(`${path}/switches`, fault),
    change: (state: Record<string, unknown>) => cloud.patch(path, state),
    /** How often the phone asked for this. */
    asked: async (request: string) => {
      const { log } = await cloud.get<SensorView>(path);
      return log.filter(({ text }) => text.startsWith('phone to') && text.includes(`"${request}"`)).length;
    },
  };
};

interface PhoneFacts {
  system?: 'android' | 'ios';
  version?: number;
  bluetooth?: 'PoweredOn' | 'PoweredOff';
  isLocationOn?: boolean;
  isLocationAccurate?: boolean;
}

/** Changes the phone that the page believes to run on. */
export const changePhone = (page: Page, facts: PhoneFacts) =>
  page.evaluate(
    next => void Object.assign((window as unknown as { simulatedPhone: object }).simulatedPhone, next),
    facts,
  );

export const answerPermission = (page: Page, name: string, answer: string) =>
  page.evaluate(
    ([permission, given]) =>
      void Object.assign((window as unknown as { phonePermissions: object }).phonePermissions, {
        [permission!]: given,
      }),
    [name, answer],
  );
