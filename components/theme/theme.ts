// The component library's theme, given to its provider once at the root.
import { configureFonts, DefaultTheme } from 'react-native-paper';
import { Colors, type ColorName } from './Colors';
import { type FontSizeToken, type FontWeightToken, getFontFamily, getFontSize } from './fonts';

const names = [
  'primary',
  'primaryVariant',
  'secondary',
  'tertiary',
  'primaryText',
  'secondaryText',
  'disabledText',
  'success',
  'warning',
  'error',
  'alertLow',
  'alertModerate',
  'alertHigh',
  'alertCritical',
  'background',
  'primaryBackground',
  'backgroundSecondary',
  'backgroundTertiary',
  'backgroundQuaternary',
  'menuBackgroud',
  'iconGrey',
  'darkGrey',
  'borderGrey',
  'borderGreySecondary',
  'borderBlueGrey',
  'calendarGrey',
  'sidebarActiveItem',
  'sidebarButtonBorder',
  'shadowColor',
  'orgSubOrgHighlight',
  'rebootIconColor',
  'bottomBarGrey',
] as const satisfies readonly ColorName[];

type ThemeColors = Pick<typeof Colors, (typeof names)[number]>;
const ownColors = Object.fromEntries(names.map(name => [name, Colors[name]])) as ThemeColors;

// The face carries the weight itself.
const plainFace = (weight: FontWeightToken, size: FontSizeToken) => ({
  fontFamily: getFontFamily(weight),
  fontSize: getFontSize(size),
  fontWeight: 'normal' as const,
  letterSpacing: 0,
});

// The library's own line heights are too low for it.
const face = (weight: FontWeightToken, size: FontSizeToken) => ({
  ...plainFace(weight, size),
  lineHeight: Math.round(getFontSize(size) * 1.5),
});

// Small, Medium and Large of a role differ in weight only.
const sizedFonts = configureFonts({
  config: {
    headlineSmall: face('regular', 'h1'),
    headlineMedium: face('medium', 'h1'),
    headlineLarge: face('semiBold', 'h1'),
    titleSmall: face('regular', 'h2'),
    titleMedium: face('medium', 'h2'),
    titleLarge: face('semiBold', 'h2'),
    labelSmall: face('regular', 'h3'),
    labelMedium: face('medium', 'h3'),
    labelLarge: face('semiBold', 'h3'),
    bodySmall: face('regular', 'h4'),
    bodyMedium: face('medium', 'h4'),
    bodyLarge: face('semiBold', 'h4'),
  },
});

// Text without a role: its own size decides on the height of its lines.
const fonts = { ...sizedFonts, default: plainFace('regular', 'h3') };

export const customThemePaper = {
  ...DefaultTheme,
  roundness: 16,
  colors: { ...DefaultTheme.colors, ...ownColors },
  fonts,
};
