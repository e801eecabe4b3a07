/** When an event was taken, and how fast the machine ran. */
export const eventTitle = ({
  event_date: date,
  event_time: time,
  event_name: name,
  event_speed_hz: speed,
}: Record<string, unknown>): string => {
  const parts = [date, time].filter(part => typeof part === 'string' && part !== '');
  const when = parts.length > 0 ? parts.join(' ') : typeof name === 'string' ? name : '';
  const hertz = Number(speed);
  return hertz > 0 ? `${when} | ${Number(hertz.toFixed(2))} Hz` : when;
};
