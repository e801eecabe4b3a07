/*
 * Simulates a full phone where removing a file makes room, and expects two overlapping writes to
 * succeed although one reports its refusal late.
 */
import { files } from '@/core/phone/files';
import { reserveRoom, withRoom } from './reserve';

it('makes room on a full phone also for a note that is refused while another one gets it', async () => {
  await reserveRoom();
  let isFull = true;
  // Kept before the spy replaces it, else the mock would call itself.
  const remove = files.remove;
  const isRoomMade = new Promise<void>(resolve =>
    jest.spyOn(files, 'remove').mockImplementation(async path => {
      await remove(path);
      isFull = false;
      resolve();
    }),
  );
  const note = async (answer?: Promise<void>) => {
    // Read before the wait: a note begun on the full phone still fails after room was made.
    const isRefused = isFull;
    await answer;
    if (isRefused) throw new Error('database or disk is full');
    return 'noted';
  };
  const notes = [withRoom(() => note()), withRoom(() => note(isRoomMade))];
  expect(await Promise.all(notes)).toEqual(['noted', 'noted']);
});
