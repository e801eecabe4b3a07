import { withoutSecrets } from './secrets';

// Each of these once took seconds, for which the app stood still.
test.each([
  ['one long word', 'a'],
  ['many beginnings of addresses', 'a://'],
  ['many beginnings of tokens', 'eyJ-'],
  ['many quotes', '"'],
])('%s in a message hold nobody up', (_, part) => {
  const text = part.repeat(200_000 / part.length);
  const startedAt = performance.now();
  expect(withoutSecrets(text)).toBe(text);
  expect(performance.now() - startedAt).toBeLessThan(1000);
});
