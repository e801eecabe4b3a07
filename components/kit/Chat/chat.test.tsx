/*
 * Checks the chat's input, bubbles, copy sheet and PDF download by what reaches the send callback,
 * the screen or the dispatched toasts. The input and the sheet are driven through their rendered
 * controls, while the download handler is called directly with recording functions. Clipboard,
 * pickers and PDF storage are mocked, so each test decides how they answer. Timers are faked
 * before each test, and spies are restored after it.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { VTBottomSheetController } from '@/components/kit/VTBottomSheet/VTBottomSheetController';
import { files } from '@/core/phone/files';
import { copyText } from '@/core/phone/clipboard';
import * as pickers from '@/core/phone/pickers';
import * as pdfFiles from '@/core/documents/pdfFiles';
import { renderInApp } from '@/test/render';
import { showChatActions } from './chatActions';
import { onPDFDownloadPress } from './pdfActions';
import type { ChatAttachment, ChatMessage } from './types';
import { VTChatBubble } from './VTChatBubble';
import { VTChatInputToolbar } from './VTChatInputToolbar';

jest.mock('@/core/phone/clipboard');
jest.mock('@/core/phone/pickers');
jest.mock('@/core/documents/pdfFiles');

// Its animations would otherwise run on into the next test.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const control = (name: string) => screen.getByTestId(`FEATURES/CHAT/${name}`);

describe('the input', () => {
  const draw = (isAPIInProgress = false) => {
    // Each call is kept with all its arguments, so a text sent without a file is recorded as a
    // pair whose second part is undefined.
    const sent: [string, ChatAttachment?][] = [];
    const onSend = (...message: [string, ChatAttachment?]) => sent.push(message);
    renderInApp(
      <VTChatInputToolbar onSend={onSend} isAPIInProgress={isAPIInProgress} autoFocus={false} allowFileAttachment />,
    );
    return sent;
  };
  const type = (text: string) => fireEvent.changeText(control('TEXT_INPUT'), text);

  it('hands a text on as typed, but never blanks alone', () => {
    const sent = draw();
    // Three blanks are tried with both the button and the keyboard's submit. The single entry
    // expected below shows that neither got through.
    type('   ');
    fireEvent.press(control('BTN_SEND'));
    fireEvent(control('TEXT_INPUT'), 'submitEditing');
    type(' Pump is warm ');
    fireEvent.press(control('BTN_SEND'));
    expect(sent).toEqual([[' Pump is warm ', undefined]]);
    expect(control('TEXT_INPUT').props.value).toBe('');
  });

  it('keeps the text while an earlier message is on its way', () => {
    const sent = draw(true);
    type('Next');
    fireEvent(control('TEXT_INPUT'), 'submitEditing');
    expect(sent).toEqual([]);
    // The refused submit must leave the text in place, or the user would have to write it again.
    expect(control('TEXT_INPUT').props.value).toBe('Next');
  });

  it('sends a document in place of a text, each from a copy of its own', async () => {
    const sent = draw();
    jest.spyOn(files, 'copy').mockResolvedValue(undefined);
    // Giving the path back unchanged makes the attachment's uri equal to the cache target, so the
    // copied file's name can be compared below.
    jest.spyOn(files, 'viewUri').mockImplementation(async path => path);
    // The picked name has a folder part on purpose: '../My report.pdf' has to become 'My
    // report.pdf' before it is joined to the cache folder.
    jest
      .mocked(pickers.pickDocument)
      .mockResolvedValue({ kind: 'picked', item: { uri: 'blob:1', name: '../My report.pdf' } });
    for (const time of [1, 2]) {
      // The copy's name starts with Date.now(), so a clock held at 1 and then at 2 must give two
      // different files for the same document.
      jest.spyOn(Date, 'now').mockReturnValue(time);
      fireEvent.press(control('BTN_ATTACH'));
      fireEvent.press(await screen.findByTestId('FEATURES/CHAT/BTN_ATTACH/PDF Document'));
      // Copying is asynchronous, so the send button is pressed only once the document shows in the
      // input.
      await waitFor(() => expect(screen.getByText('Browsed Document')).toBeTruthy());
      fireEvent.press(control('BTN_SEND'));
    }
    // The file name stays as the user knows it; only the uri carries the time.
    const document = { mime: 'application/pdf', fileName: 'My report.pdf', source: 'document' };
    expect(sent).toEqual([
      ['', { ...document, uri: '/caches/1-My report.pdf' }],
      ['', { ...document, uri: '/caches/2-My report.pdf' }],
    ]);
    expect(control('TEXT_INPUT')).toBeTruthy();
  });
});

describe('a message', () => {
  const draw = (message: Partial<ChatMessage>) => {
    // The author has id 2 while the bubble is drawn for user 1, so the message counts as somebody
    // else's. The given fields are spread last and may override these.
    const currentMessage: ChatMessage = { _id: 1, user: { _id: 2, name: 'Ben' }, ...message };
    renderInApp(
      <VTChatBubble enableUserNameAvatar chatBubbleProps={{ currentMessage, position: 'left', user: { _id: 1 } }} />,
    );
  };

  // A row holds the case, the fields it adds, the texts that must show and those that must not.
  // The first sets failure and isEvent together to prove that the failure wins. In the second, a
  // createdAt of 0 must show as '--' and not as a date in 1970.
  it.each<[string, Partial<ChatMessage>, string[], string[]]>([
    ['a failure, even of an event', { failure: 'error', isEvent: true }, ['Something went wrong'], ['--']],
    ['an event without a time', { isEvent: true, createdAt: 0, text: 'Fixed' }, ['--', 'Fixed'], ['Ben']],
    ["another's text", { text: ' Hello ' }, ['Ben', 'Hello'], []],
    ["another's document", { text: 'a.pdf', pdfData: {} }, ['a.pdf'], ['Ben']],
  ])('is drawn as %s', (_kind, message, shown, hidden) => {
    draw(message);
    for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
    for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
  });

  it.each([
    ['Copied', async () => undefined],
    ['Copy', async () => Promise.reject(new Error('refused'))],
  ])('says "%s" after the clipboard took or refused it', async (word, answer) => {
    jest.spyOn(console, 'warn').mockImplementation();
    // The answer resolves in one row and rejects in the other. The sheet catches the rejection, so
    // its label is still "Copy" afterwards.
    jest.mocked(copyText).mockImplementation(answer);
    // The controller has to be mounted with this ref first, because showChatActions reaches the
    // sheet through it and does nothing while it is empty.
    renderInApp(<VTBottomSheetController ref={bottomSheetRef} />);
    act(() => showChatActions({ currentMessage: { _id: 1, user: { _id: 2 }, text: 'Pump is warm' } }));
    fireEvent.press(control('BTN_COPY'));
    // Ten milliseconds let the clipboard's promise settle but stay below the 300 after which the
    // sheet closes, so the word can still be found.
    await act(() => jest.advanceTimersByTimeAsync(10));
    expect(copyText).toHaveBeenLastCalledWith('Pump is warm');
    expect(screen.getByText(word)).toBeTruthy();
  });
});

// A null place and a thrown error must end with the same titles, since both mean that no file was
// saved.
it.each([
  ['Documents/Veltrane/a.pdf', ['PDF download started', 'Download successful']],
  [null, ['PDF download started', 'Download failed']],
  [new Error('full'), ['PDF download started', 'Download failed']],
])('tells how the download of a document ends: %p', async (place, titles) => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(pdfFiles.downloadAndSavePDF).mockImplementation(async () => {
    if (place instanceof Error) throw place;
    return place;
  });
  const toasts: { notification: { title: string; options: { toastId: string } } }[] = [];
  const busy: boolean[] = [];
  // No downloadFileName is given, so the name has to be taken from the link, here one with a
  // query.
  await onPDFDownloadPress(
    ((action: (typeof toasts)[number]) => toasts.push(action)) as never,
    isBusy => busy.push(isBusy),
    { downloadLink: 'https://a.test/a.pdf?b' },
  );
  expect(toasts.map(({ notification }) => notification.title)).toEqual(titles);
  // A set of size 1 means that the starting and the ending toast carry the same id.
  expect(new Set(toasts.map(({ notification }) => notification.options.toastId)).size).toBe(1);
  // The busy state has to be released in each of the three cases, also after a throw.
  expect(busy).toEqual([true, false]);
});
