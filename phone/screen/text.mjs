// How wide and high text is on a phone, by the metrics of the app's own faces.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import opentype from 'opentype.js';

const textFaces = {
  'Poppins-Light': '300Light',
  'Poppins-Regular': '400Regular',
  'Poppins-Medium': '500Medium',
  'Poppins-SemiBold': '600SemiBold',
  'Poppins-Italic': '400Regular_Italic',
};
/** The faces of icons, by the names under which the icon library loads them. */
const iconFaces = {
  anticon: 'AntDesign',
  entypo: 'Entypo',
  evilicons: 'EvilIcons',
  feather: 'Feather',
  FontAwesome: 'FontAwesome',
  Fontisto: 'Fontisto',
  ionicons: 'Ionicons',
  'material-community': 'MaterialCommunityIcons',
  material: 'MaterialIcons',
  octicons: 'Octicons',
  'simple-line-icons': 'SimpleLineIcons',
  foundation: 'Foundation',
  zocial: 'Zocial',
  'FontAwesome5Free-Solid': 'FontAwesome5_Solid',
  'FontAwesome5Free-Regular': 'FontAwesome5_Regular',
  'FontAwesome6Free-Solid': 'FontAwesome6_Solid',
  'FontAwesome6Free-Regular': 'FontAwesome6_Regular',
};
const textFolder = 'node_modules/@expo-google-fonts/poppins';
const iconFolder = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';

/** Where each face lies in the checkout. */
export const faceFiles = root =>
  Object.fromEntries([
    ...Object.entries(textFaces).map(([face, name]) => [face, join(root, textFolder, name, `Poppins_${name}.ttf`)]),
    ...Object.entries(iconFaces).map(([face, name]) => [face, join(root, iconFolder, `${name}.ttf`)]),
  ]);

export const createTextMeasure = (root, isAndroid) => {
  const files = faceFiles(root);
  const fonts = new Map();
  /** Faces of the system's own are taken as Poppins Regular. */
  const fontOf = face => {
    if (!fonts.has(face))
      fonts.set(face, opentype.parse(new Uint8Array(readFileSync(files[face] ?? files['Poppins-Regular'])).buffer));
    return fonts.get(face);
  };
  const widths = new Map();
  const widthOf = (text, { fontFamily, fontSize = 14, letterSpacing = 0 }) => {
    const key = `${fontFamily}|${text}`;
    if (!widths.has(key)) widths.set(key, fontOf(fontFamily).getAdvanceWidth(text, 100) / 100);
    return widths.get(key) * fontSize + letterSpacing * [...text].length;
  };
  /** The height of a line, and what Android adds above the first and below the last for the tallest glyphs. */
  const metricsOf = face => {
    const { ascender, descender, unitsPerEm, tables } = fontOf(face);
    const { yMax, yMin } = tables.head;
    return {
      line: (ascender - descender) / unitsPerEm,
      extra: (Math.max(0, yMax - ascender) + Math.max(0, descender - yMin)) / unitsPerEm,
    };
  };
  const lineOf = ({ fontFamily, fontSize = 14, lineHeight }) => lineHeight ?? fontSize * metricsOf(fontFamily).line;
  const paddingOf = ({ fontFamily, fontSize = 14, lineHeight, includeFontPadding }) =>
    !isAndroid || lineHeight || includeFontPadding === false ? 0 : fontSize * metricsOf(fontFamily).extra;

  const piecesOf = span => {
    if (span.text === undefined) return [{ width: span.width, line: span.height }];
    const line = lineOf(span.style);
    return (span.text.match(/\n|[^\s-]+-?|-|[^\S\n]+/g) ?? []).map(word => ({
      word,
      line,
      width: word === '\n' ? 0 : widthOf(word, span.style),
      isSpace: /^[^\S\n]+$/.test(word),
    }));
  };
  /** A word that follows another without a blank can't be parted from it. */
  const joinWords = pieces => {
    const words = [];
    for (const piece of pieces) {
      const last = words.at(-1);
      const isJoined =
        last &&
        !last.isSpace &&
        !piece.isSpace &&
        piece.word !== '\n' &&
        last.word !== '\n' &&
        !last.word?.endsWith('-');
      if (!isJoined) words.push({ ...piece });
      else
        Object.assign(last, {
          width: last.width + piece.width,
          line: Math.max(last.line, piece.line),
          word: last.word + (piece.word ?? ''),
        });
    }
    return words;
  };
  const breakLines = (words, room) => {
    const lines = [];
    let line = { width: 0, height: 0, blanks: 0 };
    /** Blanks at a break take no room. */
    const end = () => {
      lines.push({ ...line, width: line.width - line.blanks });
      line = { width: 0, height: 0, blanks: 0 };
    };
    for (const { word, width, line: height, isSpace } of words) {
      if (!isSpace && word !== '\n' && line.width > 0 && line.width + width > room + 0.01) end();
      line.height = Math.max(line.height, height);
      let rest = width;
      // A single word too wide for the line is broken anywhere.
      while (!isSpace && room > 0 && rest > room + 0.01) {
        line.width = room;
        end();
        line.height = height;
        rest -= room;
      }
      line.width += rest;
      line.blanks = isSpace ? line.blanks + rest : 0;
      if (word === '\n') end();
    }
    if (line.height > 0) lines.push(line);
    return lines;
  };
  /** spans: [{ text, style }], or [{ width, height }] for views inside. */
  const measureText = (spans, room, numberOfLines = 0) => {
    const all = breakLines(joinWords(spans.flatMap(piecesOf)), room);
    const lines = all.length > 0 ? all : [{ width: 0, height: lineOf(spans[0]?.style ?? {}) }];
    const shown = numberOfLines > 0 ? lines.slice(0, numberOfLines) : lines;
    const style = spans.find(span => span.style)?.style ?? {};
    return {
      width: Math.min(room, Math.max(...shown.map(({ width }) => width))),
      height: shown.reduce((sum, { height }) => sum + height, 0) + paddingOf(style),
      isCut: shown.length < lines.length,
    };
  };
  return { measureText, lineOf, paddingOf };
};
