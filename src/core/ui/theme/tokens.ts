/** Colours by name. What a colour is for is told by `colors` below; screens use those. */
export const palette = {
  red: '#DA291C',
  yellow: '#FDC309',
  green: '#2BBD69',
  blue: '#0B69FF',
  white: '#ffffff',
  black: '#000000',
  gray1: '#16212E',
  gray2: '#45525F',
  gray3: '#66727F',
  gray4: '#A9B3BD',
  gray5: '#D9DFE5',
  gray6: '#F3F6F9',
  darkGreen: '#15703B',
  darkBlue: '#0A4FC0',
  cyan: '#0E9AB5',
  aqua: '#D9F1F5',
  orange: '#F08A24',
  darkOrange: '#B45309',
  navy: '#12305B',
  purple: '#6B4FBB',
} as const;

export const colors = {
  /** The one colour that means "you can act here". */
  accent: palette.blue,
  accentPressed: palette.darkBlue,
  accentSoft: '#E8F0FF',
  onAccent: palette.white,
  /** Behind white words at the head of a page or panel. */
  band: palette.navy,

  text: palette.gray1,
  textSoft: palette.gray2,
  textFaint: palette.gray3,
  placeholder: palette.gray3,

  background: palette.gray6,
  surface: palette.white,
  border: palette.gray5,
  borderStrong: palette.gray4,
  backdrop: 'rgba(10, 20, 32, 0.5)',

  danger: '#C3261A',
  dangerSoft: '#FCEBEA',
  success: palette.darkGreen,
  successSoft: '#E5F6EC',
  warning: palette.darkOrange,
  warningSoft: '#FEF3DC',
  required: '#d63384',

  disabled: '#D1D5DB',
  onDisabled: '#5B6470',
} as const;

/** A mark's colour and the pale ground it stands on, to tell things apart before they are read. */
export const tones = {
  blue: { color: colors.accentPressed, backgroundColor: colors.accentSoft },
  green: { color: colors.success, backgroundColor: colors.successSoft },
  amber: { color: colors.warning, backgroundColor: colors.warningSoft },
  red: { color: colors.danger, backgroundColor: colors.dangerSoft },
  violet: { color: '#5B3FA8', backgroundColor: '#EFEAFB' },
  teal: { color: '#0B6B7C', backgroundColor: '#DFF3F6' },
} as const;

/** Steps of four, so that what belongs together stands together. */
export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 } as const;

export const radius = { sm: 5, md: 8, lg: 14, round: 999 } as const;

export const fonts = {
  regular: 'Roboto-Regular',
  medium: 'Roboto-Medium',
  bold: 'Roboto-Bold',
  italic: 'Roboto-Italic',
  boldItalic: 'Roboto-BoldItalic',
} as const;

export const type = {
  title: { fontFamily: fonts.bold, fontSize: 22, lineHeight: 28 },
  heading: { fontFamily: fonts.medium, fontSize: 18, lineHeight: 24 },
  body: { fontFamily: fonts.regular, fontSize: 16, lineHeight: 22 },
  bodyStrong: { fontFamily: fonts.medium, fontSize: 16, lineHeight: 22 },
  small: { fontFamily: fonts.regular, fontSize: 14, lineHeight: 19 },
  label: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 19 },
} as const;

/** The smallest side of anything that is tapped. */
export const touchTarget = 44;

/** Forms and lists grow no wider than this on tablets and in a browser. */
export const readableWidth = 720;

/** How far something stands out from what lies under it. */
export const shadows = {
  resting: '0px 1px 4px rgba(10, 20, 32, 0.08)',
  raised: '0px 4px 14px rgba(10, 20, 32, 0.2)',
} as const;

/** A whole screen, the column that its contents keep to, a card in it, and what is filled in. */
export const layout = {
  screen: { flex: 1, backgroundColor: colors.background },
  column: { width: '100%', maxWidth: readableWidth, alignSelf: 'center' },
  card: { padding: spacing.lg, borderRadius: radius.lg, backgroundColor: colors.surface },
  field: {
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
} as const;
