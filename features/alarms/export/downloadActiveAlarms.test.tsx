import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { useAppStore } from '@/core/store';
import { renderInApp } from '@/test/render';
import { downloadActiveAlarms } from './downloadActiveAlarms';
import { alarmsExportActions } from './exporting';

const Download = () => {
  const store = useAppStore();
  return <VTButton onPress={() => downloadActiveAlarms('acme', 'ASSET', [1], store)}>Download</VTButton>;
};

it('asks for one file at a time, and for another one after that', () => {
  const { dispatch, dispatched } = renderInApp(<Download />);
  const press = () => fireEvent.press(screen.getByText('Download'));
  const asked = () => dispatched.filter(({ type }) => type === alarmsExportActions.fetchAlarmsExport.type).length;
  press();
  press();
  expect(asked()).toBe(1);
  act(() => dispatch(alarmsExportActions.fetchAlarmsExportSuccess()));
  press();
  expect(asked()).toBe(2);
});
