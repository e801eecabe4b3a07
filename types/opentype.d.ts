// The part of the font reader by which the phone that runs here measures text.
declare module 'opentype.js' {
  export interface Font {
    ascender: number;
    descender: number;
    unitsPerEm: number;
    tables: Record<string, Record<string, unknown>>;
    getAdvanceWidth(text: string, fontSize: number): number;
  }
  export const parse: (bytes: ArrayBuffer) => Font;
}
