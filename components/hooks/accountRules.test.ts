/*
 * Checks the plain rules behind three hooks, without rendering anything: how two connection flags
 * become one status, when a configured feature counts as on, and which email addresses belong to
 * the staff.
 */
import type { FetchStatus } from '@/core/reducer';
import { statusOf } from './useInternetStatus';
import { isFeatureOn } from './useIsFeatureEnabled';
import { isStaffEmail } from './useIsGenAIFeatureEnabled';

// One unknown flag is enough for "checking", even if the other is already false.
test.each([
  [null, false, 'checking'],
  [false, null, 'checking'],
  [true, false, 'offline'],
  [false, true, 'offline'],
  [true, true, 'online'],
])('connected %s, internet reachable %s: %s', (isConnected, isInternetReachable, status) => {
  expect(statusOf({ isConnected, isInternetReachable })).toBe(status);
});

/**
 * The cast lets a case pass a value that is not text, such as a real boolean, which must not
 * switch the feature on.
 */
const configured = (unique_name: string, feature_config: unknown, status: FetchStatus = 'SUCCESS') => ({
  status,
  featureConfig: [{ suborg_uuid: 'acme', features: [{ unique_name, feature_config: feature_config as string }] }],
});

test.each([
  ['the text "true"', configured('genai_chatbot', 'true'), 'acme', true],
  ['a boolean', configured('genai_chatbot', true), 'acme', false],
  ['capitals', configured('genai_chatbot', 'TRUE'), 'acme', false],
  ['another organisation', configured('genai_chatbot', 'true'), 'beta', false],
  ['a configuration that is still loading', configured('genai_chatbot', 'true', 'PROGRESS'), 'acme', false],
])('a feature with %s is on: %#', (_what, config, org, isOn) => {
  expect(isFeatureOn(config, org, 'genai_chatbot')).toBe(isOn);
});

// The configuration says "true" here, so only the unknown name can keep it off.
test('a feature that the app does not know stays off', () => {
  expect(isFeatureOn(configured('teleport', 'true'), 'acme', 'teleport')).toBe(false);
});

// The lookalikes have the staff domain as the tail of a longer one or in front of the @.
test.each([
  ['super@staff.test', true],
  ['mallory@notstaff.test', false],
  ['staff.test@acme.test', false],
  [undefined, false],
])('%s belongs to the staff: %s', (email, isStaff) => {
  expect(isStaffEmail(email)).toBe(isStaff);
});
