import { type ComponentType, memo } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import EvilIcons from '@expo/vector-icons/EvilIcons';
import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import Fontisto from '@expo/vector-icons/Fontisto';
import Foundation from '@expo/vector-icons/Foundation';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import Octicons from '@expo/vector-icons/Octicons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import Zocial from '@expo/vector-icons/Zocial';

// Each brings a table of thousands of names, which is read when the first of its icons is drawn.
const families = {
  AntDesign: () => AntDesign,
  Entypo: () => Entypo,
  EvilIcons: () => EvilIcons,
  Feather: () => Feather,
  FontAwesome: () => FontAwesome,
  FontAwesome5: () => FontAwesome5,
  Fontisto: () => Fontisto,
  Foundation: () => Foundation,
  Ionicons: () => Ionicons,
  MaterialCommunityIcons: () => MaterialCommunityIcons,
  MaterialIcons: () => MaterialIcons,
  Octicons: () => Octicons,
  SimpleLineIcons: () => SimpleLineIcons,
  Zocial: () => Zocial,
};

export type IconFamily = keyof typeof families;

export type VTIconProps = {
  name: string;
  type?: IconFamily;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
};

// Glyph names reach us as plain texts, from stored settings too; an unknown one draws a question mark.
type Glyph = ComponentType<Omit<VTIconProps, 'type'>>;

export const VTIcon = memo(({ type, size = 24, color = 'black', ...rest }: VTIconProps) => {
  const readFamily = type && Object.hasOwn(families, type) ? families[type] : families.FontAwesome;
  const Family = readFamily() as unknown as Glyph;
  return <Family {...rest} size={size} color={color} />;
});
