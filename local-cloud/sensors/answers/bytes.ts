// Commands that are plain bytes: blinking, and blocks of modem firmware.
import { modules, type Message } from '../packets';
import type { Sensor } from '../sensor';

const winkMs = 5000;
const blockSize = 6238;

function onSystemCommand(sensor: Sensor, { processor, payload }: Message) {
  const expected = sensor.state.type === 'VevurUduzu' ? 'M-MCU' : 'B-MCU';
  if (!payload.equals(Buffer.from([5, 0]))) return sensor.note(`unknown command ${payload.toString('hex')}`);
  if (processor !== expected) return sensor.note(`the light listens to ${expected}, not to ${processor}`);
  sensor.wink(winkMs);
}

/** The first message opens the transfer, all later ones are the image. */
function onModemFirmware(sensor: Sensor, message: Message) {
  const { modemImage } = sensor;
  const isWhole = message.payload.length <= blockSize;
  if (!modemImage) sensor.modemImage = [];
  else if (isWhole) modemImage.push(message.payload);
  sensor.reply(message, 'm2d_modem_ota', { error_code: isWhole ? 0 : 1 }, 20);
}

export const byteCommands: Readonly<Record<number, (sensor: Sensor, message: Message) => void>> = {
  [modules.BMCUSysMgmt]: onSystemCommand,
  [modules.ModemOTA]: onModemFirmware,
};
