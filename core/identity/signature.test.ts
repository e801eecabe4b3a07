import { createHash } from 'node:crypto';
import { signatureOf } from './signature';

const emptyHash = createHash('sha256').update('').digest('hex');
const scope = { region: 'us-east-1', service: 'service', date: '20150830T123600Z' };
const secretKey = 'wJalrXUtnFEMI/K7MDENG+bPxRfiCYEXAMPLEKEY';
const headers = { host: 'example.amazonaws.com', 'x-amz-date': scope.date };

// The expected values were published with the definition of the signature: taken from our own code, they would repeat
// its mistakes.
test.each([
  ['GET', '/', '5fa00fa31553b73ebf1942676e86291e8372ff2a2260956d9b8aae1d763fbf31'],
  ['GET', '/?Param2=value2&Param1=value1', 'b97d918cfa904a5beff61c982a1b6f458b799221646efd99d3219ec94cdf2500'],
  ['POST', '/', '5da7c1a2acd57cee7505fc6676e4e544621c30862966e37dddb68e92efbe5d6b'],
])('signs %s %s', (method, path, expected) => {
  const url = new URL(`https://example.amazonaws.com${path}`);
  expect(signatureOf({ method, url, headers, payloadHash: emptyHash }, secretKey, scope)).toBe(expected);
});
