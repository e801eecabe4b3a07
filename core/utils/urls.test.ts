import { settings } from '../config/settings';
import { extractDeviceIdFromURL, extractPDFName, getEnvName, getSlugAfterBaseURL, isNetworkUri } from './urls';

it.each([
  ['https://dev.portal.test/', 'dev'],
  ['http://dev.localhost:8090/', 'dev'],
  ['', ''],
])('reads the environment of %p', (basePath, expected) => expect(getEnvName(basePath)).toBe(expected));

const base = settings.BASE_PATH;

it.each([
  [`${base}acme/devices/12/data`, 'acme', '12'],
  [`${base}acme/devices`, 'acme', undefined],
  [`${base}acme/devices//data`, 'acme', undefined],
  [`${base}acme/devices/..%2f..%2fusers/data`, 'acme', undefined],
  [`${base}acme?to=/devices/12`, 'acme', undefined],
  [`${base}acme/alarms/12`, 'acme', undefined],
  [`${base}acme`, 'acme', undefined],
  ['https://elsewhere.test/acme/devices/12', undefined, undefined],
])('finds organisation and device in %p', (url, slug, deviceId) => {
  expect(getSlugAfterBaseURL(url)).toBe(slug);
  expect(extractDeviceIdFromURL(url)).toBe(deviceId);
});

it('names a PDF by its link, or by the time', () => {
  expect(extractPDFName('https://files.test/a/Pump%20manual.PDF?sig=1')).toBe('Pump manual.PDF');
  expect(extractPDFName('https://files.test/a/100%.pdf?sig=1')).toBe('100%.pdf');
  expect(extractPDFName('https://files.test/a/report.pdf')).toMatch(/^\d{4}-\d\d-\d\dT\d\d_\d\d_\d\d_\d{3}Z$/);
});

it.each([
  ['https://a.test', true],
  ['HTTPS://a.test', false],
  ['file:///a', false],
])('takes %p for a network address: %p', (uri, expected) => expect(isNetworkUri(uri)).toBe(expected));
