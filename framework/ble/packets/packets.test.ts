/*
 * Checks the packet format in both directions: requests are cut and compared with literal headers,
 * and packets built by hand are joined and decoded. The constants in force are shared module
 * state, so the cutting tests set them and the legacy row is put back after each test.
 */
import { bleProtocolConstantsFWMap, protocolConstantsManager } from '../link/protocolConstants';
import { getFormedReadData } from './readData';
import { getFormedWriteData } from './writeData';

const { legacy, 12: current } = bleProtocolConstantsFWMap;

/**
 * The byte 65 occurs in none of the expected headers, so counting it counts the payload. The cast
 * lets a test pass module names that the type forbids.
 */
const write = (length: number, swModuleType = 'Prov') =>
  getFormedWriteData({
    swModuleType: swModuleType as 'Prov',
    packetType: 'CMD',
    deviceType: 'VevurUduzu',
    mcuType: 'M-MCU',
    payload: new Uint8Array(length).fill(65),
  });

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

afterEach(() => protocolConstantsManager.updateProtocolConstantsMap(legacy));

// With the legacy row, 115 bytes make two packets: 114 behind a header of six bytes and 1 behind a
// header of four. 0x11 and 0x12 number them, the 01 after 0x11 tells that more follows, and 0x0073
// is 115, the length of the whole message.
it.each([
  [current!, 31, ['40001100001f']],
  [legacy, 114, ['400011000072']],
  [legacy, 115, ['400011010073', '40001200']],
  [current!, 239, ['4000110100ef', '40001200']],
])('cuts with %j a request of %i bytes', (constants, length, headers) => {
  protocolConstantsManager.updateProtocolConstantsMap(constants);
  const { data } = write(length);
  expect(data.map((packet, index) => hex(packet.subarray(0, index === 0 ? 6 : 4)))).toEqual(headers);
  expect(data.reduce((sum, packet) => sum + packet.filter(byte => byte === 65).length, 0)).toBe(length);
});

// The length fills 26 packets exactly: 15, then 8, then the 3 that begin the next round.
it('counts fifteen packets through and all later ones from 1 to 8', () => {
  const { data } = write(114 + 25 * 116);
  const numbers = data.map(packet => packet[2]! - 0x10);
  expect(numbers).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 1, 2, 3, 4, 5, 6, 7, 8, 1, 2, 3]);
});

// 0x10000 is one more than the two length bytes can hold.
it.each([
  [10, 'Diagnostics', 'PEC3'],
  [10, 'Nowhere', 'PEC3'],
  [0x10000, 'Prov', 'PEC4'],
])('refuses %i bytes for %s', (length, module, error) => expect(write(length, module)).toEqual({ data: [], error }));

/**
 * The module's number sits above the lowest two bits, so module 7 gives the byte 29. The length
 * can be set apart from the text, to build a packet that carries more than it says.
 */
const packet = (module: number, text: string, { number = 1, length = text.length, more = 0 } = {}) =>
  Uint8Array.from([8, module * 4 + 1, 0x10 + number, more, length >> 8, length & 255, ...Buffer.from(text)]);

const reply = '{"response_type":"d2m_x"}';
const read = { response_type: 'd2m_x' };

// The reply is 25 bytes long. The filling zeros count towards the length, 27 in all, so they get
// past the cut and must be filtered out before parsing.
it.each([
  ['a reply', [packet(0, reply)], { swModuleType: 'Prov', jsonData: read }],
  ['an unknown module like "Prov"', [packet(9, reply)], { swModuleType: 'Prov', jsonData: read }],
  ['a reply filled up with zeros', [packet(7, `${reply}\0\0`)], { swModuleType: 'ModemOTA', jsonData: read }],
  ['a reply longer than it says', [packet(0, `${reply}xx`, { length: 25 })], { swModuleType: 'Prov', jsonData: read }],
  ['an empty message', [packet(0, '')], { swModuleType: 'Prov', _protocolError: 'PEC1' }],
  ["the light's module", [packet(5, 'ab')], { payloadRawData: Uint8Array.from([97, 98]), _protocolError: 'PEC0' }],
  ['a packet cut off in its header', [packet(0, '').subarray(0, 4)], { _protocolError: 'PEC2' }],
  ['nothing at all', [], { swModuleType: 'Unknown', _protocolError: 'PEC2' }],
])('reads %s', (_, packets, expected) => expect(getFormedReadData(packets)).toMatchObject(expected));

const recording = (block: unknown) =>
  getFormedReadData([packet(2, JSON.stringify({ data: { custom_settings: { multiplier: 1 }, sample_block: block } }))]);

it('decodes the samples of a recording, and keeps them for the upload', async () => {
  const { otherData, jsonData } = recording(
    Buffer.from(Int16Array.of(0, 169, -32768, 32767).buffer).toString('base64'),
  );
  expect(await otherData).toEqual(Int16Array.of(0, 169, -32768, 32767));
  expect(jsonData?.data).toHaveProperty('sample_block');
});

// The message itself is still returned; only the promise in its otherData rejects.
it.each([undefined, '', 'AA==', '?!'])(
  'reports the broken recording %j only when its samples are awaited',
  async block => expect(recording(block).otherData).rejects.toHaveProperty('message'),
);

it('reads a single value without any samples', () =>
  expect(getFormedReadData([packet(2, '{"data":{"value":1}}')]).otherData).toBeUndefined());
