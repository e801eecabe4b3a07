import { inPool } from './pool';

it('works on few at a time and keeps the order', async () => {
  let running = 0;
  let most = 0;
  const work = async (ms: number) => {
    most = Math.max(most, ++running);
    await new Promise(resolve => setTimeout(resolve, ms));
    running -= 1;
    return ms;
  };
  expect(await inPool([9, 1, 5, 2, 3], 2, work)).toEqual([9, 1, 5, 2, 3]);
  expect(most).toBe(2);
});

it('asks for nothing more after a failure, also where others were still at work', async () => {
  const asked: number[] = [];
  let end = () => {};
  const ended = new Promise<void>(resolve => (end = resolve));
  const work = async (item: number) => {
    asked.push(item);
    if (item === 2) throw new Error('refused');
    await ended;
  };
  await expect(inPool([1, 2, 3, 4], 2, work)).rejects.toThrow('refused');
  end();
  await new Promise(setImmediate);
  expect(asked).toEqual([1, 2]);
});
