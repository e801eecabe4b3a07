import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { PaperProvider } from 'react-native-paper';
import type { TimeLineData } from './timeLineData';
import { TimelineStep } from './TimelineStep';

let held: TimeLineData;
const Flow = () => {
  const [data, setData] = useState<TimeLineData>([]);
  useEffect(() => {
    held = data;
  }, [data]);
  return ['Photos', 'Orientation'].map((title, place) => (
    <TimelineStep
      key={title}
      stepIndex={place}
      stepTitleText={title}
      timeLineData={data}
      setTimeLineData={setData}
      defaultVisibility
    />
  ));
};

test('steps laid out in the same pass all keep their place', () => {
  render(<Flow />, { wrapper: PaperProvider });
  const lay = (title: string, y: number) =>
    fireEvent(screen.getByText(title), 'layout', { nativeEvent: { layout: { y } } });
  act(() => {
    lay('Photos', 4);
    lay('Orientation', 70);
  });
  expect(held).toEqual([
    { y1: 0, y2: 4, isVisible: true },
    { y1: 4, y2: 70, isVisible: true },
  ]);
});
