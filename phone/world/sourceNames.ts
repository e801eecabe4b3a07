// Turns the places of errors in the bundle into those of the source.
import { readFileSync } from 'node:fs';
import { SourceMap, type SourceMapPayload } from 'node:module';

const shownFrames = 12;
/** What runs below every error and explains none. */
const machinery =
  /node_modules\/(react-native\/Libraries\/(Renderer|Core)|@react-native\/js-polyfills|@babel\/runtime|react\/|@redux-saga\/core|expo\/virtual|use-sync-external-store)|\/metro-runtime\//;
/** What runs while a file is read has no name. */
const framePattern = /^\s+at (?:(.*?) \()?(?:address at )?(\S+?):(\d+):(\d+)\)?$/;

/** mapFile is read with the first error only: it is large. */
export const makeSourceNames = (mapFile: string) => {
  let map: SourceMap | undefined;
  const placeOf = (line: number, column: number) => {
    map ??= new SourceMap(JSON.parse(readFileSync(mapFile, 'utf8')) as SourceMapPayload);
    const entry = map.findEntry(line - 1, column - 1);
    return 'originalSource' in entry
      ? `${entry.originalSource.replace(/^\//, '')}:${entry.originalLine + 1}`
      : undefined;
  };
  const nameFrame = (line: string) => {
    const [, caller = 'the file', file, row, column] = framePattern.exec(line) ?? [];
    // The stand-ins for native code are no part of the bundle.
    const place = file && file !== 'native' && placeOf(Number(row), Number(column));
    return place && !machinery.test(place) ? [`    at ${caller} (${place})`] : [];
  };
  return (text: string): string => {
    if (!/:\d+:\d+\)/.test(text)) return text;
    let frames = 0;
    const nameLine = (line: string) => {
      if (!/^\s+at /.test(line)) return [line];
      const named = frames < shownFrames ? nameFrame(line) : [];
      frames += named.length;
      return named;
    };
    return text.split('\n').flatMap(nameLine).join('\n');
  };
};
