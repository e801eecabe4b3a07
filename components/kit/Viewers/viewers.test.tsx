import { act, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import * as PDF from './PDFView';
import { PDFViewerScreen } from './PDFViewerScreen';

jest.mock('./PDFView', () => ({ PDFView: jest.fn(() => null) }));

const view = () => jest.mocked(PDF.PDFView).mock.lastCall![0];
const draw = (downloadLink?: string) => {
  const goBack = jest.fn();
  const drawn = renderInApp(
    <PDFViewerScreen route={{ params: { currentMessagePDFData: { downloadLink } } }} navigation={{ goBack }} />,
  );
  return { goBack, ...drawn };
};

it('names the document after its link and tells how much has come', () => {
  draw('https://cloud.test/Report.pdf?sig=1');
  expect(screen.getByText('Report.pdf')).toBeTruthy();
  expect(screen.getByText('Loading Preview: 0 %')).toBeTruthy();
  act(() => view().onProgress(0.416));
  expect(screen.getByText('Loading Preview: 42 %')).toBeTruthy();
});

it('reports a broken document only to those who still wait for it', () => {
  const { dispatched } = draw('https://cloud.test/Report.pdf?sig=1');
  act(() => view().onError(new Error('broken')));
  expect(dispatched).toHaveLength(1);
  const late = view().onError;
  screen.unmount();
  late(new Error('broken'));
  expect(dispatched).toHaveLength(1);
});

it('closes at once without a link', () => {
  const { goBack, dispatched } = draw();
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(dispatched).toEqual([
    expect.objectContaining({
      notification: expect.objectContaining({ message: 'Unable to open PDF preview, invalid PDF URL.' }),
    }),
  ]);
});
