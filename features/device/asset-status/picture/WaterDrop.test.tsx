/*
 * Renders a few markers side by side and checks how critical ones blink and where a press leads.
 * Time is faked and moved on by hand, so colours can be read at exact moments. The draw helper
 * gives back a list that fills with the params of each navigation, and fills reads the colours
 * from the drawn paths.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Path } from 'react-native-svg';
import { Colors } from '@/components/theme/Colors';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import type { Destination } from '@/core/navigation';
import type { DeviceRecord } from '@/core/records/device';
import { WaterDrop } from './WaterDrop';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The position of a look is also its sensor id, so the first one is found as MARKER/0.
 */
const draw = (...looks: Partial<DeviceRecord>[]) => {
  const opened: unknown[] = [];
  const navigation = {
    navigate: (...[, target]: Destination) => void opened.push((target as { params: object }).params),
  };
  renderInApp(
    <>
      {looks.map((look, id) => (
        <WaterDrop
          key={id}
          marker={{ left: '10%', top: '20%', sensorId: id }}
          device={sampleDevice(id, '12', look)}
          navigation={navigation}
          onLongPress={() => {}}
        />
      ))}
    </>,
  );
  return opened;
};
/**
 * One colour for each marker as long as none has a sign, whose paths would be counted too.
 */
const fills = () => screen.UNSAFE_getAllByType(Path).map(({ props }) => props.fill as string);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('critical markers blink together and leave no timer behind', () => {
  draw({ alert_level: 'ALERT_FATAL' }, { alert_level: 'ALERT_FATAL' }, { alert_level: 'ALERT_WARNING' });
  const seen = [fills()];
  // The steps add up to 699, 700, 1400 and 2100 ms: still white just before the first change, then
  // red, pale and red.
  for (const ms of [699, 1, 700, 700]) {
    wait(ms);
    seen.push(fills());
  }
  const [white, red, pale] = [Colors.background, '#dc0000', '#EE7258'];
  expect(seen).toEqual([white, white, red, pale, red].map(color => [color, color, Colors.alertModerate]));
  screen.unmount();
  wait(1000);
  // Counted after unmounting, so a timer left by either blinking marker would show.
  expect(jest.getTimerCount()).toBe(0);
});

test('a press leads to the alarms of a sensor at work, and nowhere without any', () => {
  const opened = draw(
    { alert_level: 'ALERT_WARNING' },
    { alert_level: 'ALERT_NONE' },
    { alert_level: 'ALERT_ERROR', provisioning_status: 'NEVER-PROVISIONED' },
  );
  for (const id of [0, 1, 2]) fireEvent.press(screen.getByTestId(`ASSET_IMAGE/MARKER/${id}`));
  // Sensor 1 has no alarms and sensor 2 no unit, so only sensor 0 opens anything. The faked clock
  // stands still, which makes the times equal.
  expect(opened).toEqual([{ navigateTS: Date.now(), deviceOrGroupData: expect.objectContaining({ id: 0 }) }]);
});
