/*
 * Checks what reaches the crash-report service and the console when a failure is noted. Spies on
 * crashReports capture the sent text and supply the slug, while a stubbed AppState puts the app in
 * front or behind. The last test follows an error through describeError, to show which parts of it
 * survive into the log.
 */
import { AppState } from 'react-native';
import { crashReports } from '@/core/phone/crashReports';
import { VTBugsnag } from './bugsnag';
import { describeError } from './describeError';

const sent = jest.spyOn(crashReports, 'send');
const slug = jest.spyOn(crashReports, 'getMetadata');

const whileTheAppIs = (state: 'active' | 'background') =>
  jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);

beforeEach(() => {
  // Clearing forgets the calls but keeps stubbed return values, so the slug must be set again
  // after the test that leaves it undefined.
  jest.clearAllMocks();
  slug.mockReturnValue({ slug: 'acme' });
});

it('says where the app was and for which organisation', () => {
  whileTheAppIs('active');
  VTBugsnag.notify('X');
  whileTheAppIs('background');
  // An Error object is not equal to the text 'Error: Network Error' that notify looks for, so this
  // one is sent even from the background, with severity info.
  VTBugsnag.notify('X', new Error('Network Error'));
  slug.mockReturnValue(undefined);
  VTBugsnag.notifyInfo('X');
  expect(sent.mock.calls).toEqual([
    ['Slug: acme | FG | X', 'warning'],
    ['Slug: acme | BG | X', 'info'],
    ['Slug: N/A | X', 'info'],
  ]);
});

it('drops network failures of the background, and only those', () => {
  whileTheAppIs('background');
  VTBugsnag.notify('X', 'Error: Network Error');
  expect(sent).not.toHaveBeenCalled();
  whileTheAppIs('active');
  VTBugsnag.notify('X', 'Error: Network Error');
  expect(sent).toHaveBeenCalledTimes(1);
});

it('logs what an error says but none of its secrets', () => {
  const error = jest.spyOn(console, 'error').mockImplementation();
  const token = `ey${'J'}hbGci.eyJlbWFpbCI6.c2ln`;
  const failure = Object.assign(new Error(`GET https://cloud.test/orgs?code=123456 with Bearer ${token}`), {
    config: { headers: { Authorization: token } },
    response: { status: 400, data: {} },
  });
  whileTheAppIs('active');
  VTBugsnag.notify('X', failure);
  // The address loses its query, the bearer its token, and config is gone because describeError
  // copies only name, message and status. The empty data has no message, so the error's own is
  // used.
  expect(error).toHaveBeenCalledWith('FG | X', {
    name: 'Error',
    message: 'GET https://cloud.test/orgs with Bearer …',
    status: 400,
  });
  expect(describeError(`token ${token}`).message).toBe('token …');
  // Without a name, the code takes its place.
  expect(describeError({ code: 'NotAuthorizedException', message: 'Wrong password' })).toEqual({
    name: 'NotAuthorizedException',
    message: 'Wrong password',
  });
});
