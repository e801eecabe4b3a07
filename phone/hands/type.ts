import type { Device } from '../device';
import { describeView } from '../screen/finding';
import { isField, isWithin, type PlacedView } from '../screen/views';
import { find } from './find';

/** The field of this name, or the one inside of what has it. */
export const findField = async (device: Device, name: string): Promise<PlacedView> => {
  const { view } = await find(device, name);
  const field = isField(view) ? view : device.screen.all().find(own => isField(own) && isWithin(own, view));
  if (!field) throw new Error(`${name} is no field: ${describeView(view)}`);
  if (field.props.editable === false) throw new Error(`${name} takes no text`);
  return field;
};

/** Replaces what stands there, as far as the field takes it. */
export const type = async (device: Device, name: string, text: string): Promise<void> => {
  const field = await findField(device, name);
  const typed = text.slice(0, field.props.maxLength);
  const eventCount = (device.screen.stateOf(field.tag).eventCount ?? 0) + 1;
  device.focus(field.tag);
  device.screen.change(field.tag, { typed, eventCount });
  device.sendEvent(field.tag, 'topChange', { text: typed, eventCount }, true);
  await device.settle(150, 2000);
};

/** The keyboard's own button. */
export const submit = async (device: Device, name: string): Promise<void> => {
  const field = await findField(device, name);
  device.sendEvent(field.tag, 'topSubmitEditing', { text: field.typed ?? '' }, true);
  await device.settle();
};
