// Breaks text into lines, as both systems do.
export interface Piece {
  /** Missing for a view between the words. */
  word?: string;
  width: number;
  height: number;
}
export interface Line {
  width: number;
  height: number;
}

const isBlank = ({ word }: Piece) => word !== undefined && /^[^\S\n]+$/.test(word);
const isBreak = ({ word }: Piece) => word === '\n';

/** A word that follows another without a blank can't be parted from it. */
const joinWords = (pieces: Piece[]): Piece[] => {
  const words: Piece[] = [];
  for (const piece of pieces) {
    const last = words.at(-1);
    const canPart = !last || [last, piece].some(one => isBlank(one) || isBreak(one)) || last.word?.endsWith('-');
    if (canPart) words.push({ ...piece });
    else {
      last.width += piece.width;
      last.height = Math.max(last.height, piece.height);
      last.word = `${last.word ?? ''}${piece.word ?? ''}`;
    }
  }
  return words;
};

const tolerance = 0.01;

export const breakLines = (pieces: Piece[], room: number): Line[] => {
  const lines: Line[] = [];
  let line = { width: 0, height: 0, blanks: 0 };
  /** Blanks at a break take no room. */
  const end = () => {
    lines.push({ height: line.height, width: line.width - line.blanks });
    line = { width: 0, height: 0, blanks: 0 };
  };
  const isTooWide = (width: number) => width > room + tolerance;
  for (const piece of joinWords(pieces)) {
    const isWord = !isBlank(piece);
    if (isWord && !isBreak(piece) && line.width > 0 && isTooWide(line.width + piece.width)) end();
    line.height = Math.max(line.height, piece.height);
    let rest = piece.width;
    // A single word too wide for the line is broken anywhere, a single letter or icon nowhere.
    while (isWord && room > 0 && !/^.?$/su.test(piece.word ?? '') && isTooWide(rest)) {
      line.width = room;
      end();
      line.height = piece.height;
      rest -= room;
    }
    line.width += rest;
    line.blanks = isWord ? 0 : line.blanks + rest;
    if (isBreak(piece)) end();
  }
  if (line.height > 0) lines.push(line);
  return lines;
};
