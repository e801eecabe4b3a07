import { pictureOf } from './pictureOf';

it.each([
  ['https://s.test/x/alarm_notes/42/bearing%202.jpg?sig=a/b', 'bearing 2.jpg'],
  ['blob:http://app/1234', 'image.jpg'],
])('%s is titled %s', (url, title) => {
  const picture = pictureOf({ _id: 1, user: { _id: 2, name: 'Ada' }, imageData: { url } });
  expect(picture).toEqual({
    galleryImageData: [{ uri: url, title, downloadFileName: title }],
    customHeader: { title: 'From - Ada', subtitle: '--' },
  });
});
