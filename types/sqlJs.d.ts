// The build of the engine that carries its machine code in the script itself.
declare module 'sql.js/dist/sql-wasm-inline.js' {
  export * from 'sql.js';
  export { default } from 'sql.js';
}
