// Runs before each test file of plain Node: what the phone's runtime has and Node lacks.
(globalThis as { __DEV__?: boolean }).__DEV__ = true;

// The app's own log lines would bury what a failing test says.
console.debug = () => undefined;
console.info = () => undefined;
