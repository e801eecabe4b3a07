// The app's own faces, by the names under which it loads them.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { parse, type Font } from 'opentype.js';

const textFolder = 'node_modules/@expo-google-fonts/poppins';
const textFaces = {
  'Poppins-Light': '300Light',
  'Poppins-Regular': '400Regular',
  'Poppins-Medium': '500Medium',
  'Poppins-SemiBold': '600SemiBold',
  'Poppins-Italic': '400Regular_Italic',
};
const iconFolder = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts';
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

export const faceFiles = new Map([
  ...Object.entries(textFaces).map(([face, name]) => [face, join(textFolder, name, `Poppins_${name}.ttf`)] as const),
  ...Object.entries(iconFaces).map(([face, name]) => [face, join(iconFolder, `${name}.ttf`)] as const),
]);

const fonts = new Map<string, Font>();
/** The system's own faces are taken as Poppins Regular. */
export const fontOf = (face = ''): Font => {
  const file = faceFiles.get(face) ?? faceFiles.get('Poppins-Regular')!;
  const known = fonts.get(file) ?? parse(new Uint8Array(readFileSync(file)).buffer);
  fonts.set(file, known);
  return known;
};
