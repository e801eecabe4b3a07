// Draws a machine as a PNG: bed, motor, coupling, gearbox and pump, in tints that differ by group.
import { crc32, deflateSync } from 'node:zlib';

const WIDTH = 800;
const HEIGHT = 450;

type Colour = readonly [red: number, green: number, blue: number];
type Box = readonly [left: number, top: number, width: number, height: number, colour: Colour];

/**
 * Frames data as a PNG chunk: length, type, data, checksum. The length counts the data alone,
 * while the checksum covers the type as well.
 */
function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

function toPng(pixels: Buffer): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  // Eight bits per channel and colour type 2, which is three bytes per pixel without alpha. This
  // has to match the rows that drawMachine lays out.
  header.set([8, 2, 0, 0, 0], 8);
  const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

const steel: Colour = [176, 186, 197];

/**
 * Listed from back to front, as later boxes paint over earlier ones. The fins start 15 above the
 * motor and end with it on the bed at 350.
 */
function boxes(tint: Colour): Box[] {
  return [
    [60, 350, 680, 30, [96, 106, 117]],
    [90, 190, 210, 160, tint],
    ...[0, 1, 2, 3, 4].map((fin): Box => [110 + fin * 38, 175, 16, 175, [tint[0] - 25, tint[1] - 25, tint[2] - 25]]),
    [300, 255, 80, 30, steel],
    [380, 160, 150, 190, steel],
    [530, 255, 60, 30, steel],
    [590, 200, 120, 150, tint],
    [630, 110, 40, 90, steel],
  ];
}

export function drawMachine(seed: number): Buffer {
  // The same seed gives the same picture; seed 1 gives 107, 133, 163. The lowest possible red is
  // 70, so the darker fins, 25 less, stay within a byte.
  const tint: Colour = [70 + ((seed * 37) % 60), 110 + ((seed * 23) % 50), 150 + ((seed * 13) % 60)];
  // One filter byte and three bytes per pixel, 2401 in all.
  const row = 1 + WIDTH * 3;
  const pixels = Buffer.alloc(row * HEIGHT, 242);
  // PNG reads the first byte of each row as its filter type. It must be 0 for unfiltered pixels,
  // not the background's 242.
  for (let y = 0; y < HEIGHT; y += 1) pixels[y * row] = 0;
  for (const [left, top, width, height, colour] of boxes(tint)) {
    // Nothing is clipped, so boxes must lie within the image. One that passed the right edge would
    // run into the next row and overwrite its filter byte.
    for (let y = top; y < top + height; y += 1)
      for (let x = left; x < left + width; x += 1) pixels.set(colour, y * row + 1 + x * 3);
  }
  return toPng(pixels);
}
