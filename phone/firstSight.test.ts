import { startFailure } from './firstSight';

test.each([
  [
    'thrown by the app',
    'TypeError: x\n    at App (app/start/App.tsx:10)\n    at y (node_modules/a/b.js:1)',
    'The app fails',
  ],
  [
    'thrown by a package',
    'TypeError: x\n    at y (node_modules/a/b.js:1)\n    at App (app/start/App.tsx:10)',
    "can't start",
  ],
  ['thrown where the phone lacks something', 'TypeError: cloneNode is not a function', "can't start"],
  ['never reported', undefined, "can't start"],
])('a start that fails by what was %s says whose fault it is', (_, fault, expected) => {
  expect(startFailure(fault ? [fault, 'later ones'] : []).message).toContain(expected);
});
