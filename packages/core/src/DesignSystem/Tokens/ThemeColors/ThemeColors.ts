/** At least two colours, from the start of the gradient to its end. */
export type Gradient = readonly [string, string, ...string[]]

type LearnButtonColors = Record<'again' | 'hard' | 'good' | 'easy' | 'notQuite' | 'gotIt', string>

type Hue = 'green' | 'red' | 'blue' | 'orange' | 'violet'

/** What each colour of a theme is for. All themes define all of them. */
export type ThemeColors = {
  /** The same meaning in every theme. */
  constants: {
    white: string
    black: string
    /** Text of light outlined buttons. */
    primaryGrey: string
    primaryApple: string
    primaryGoogleBlue: string
  }
  system: {
    /** The accent: primary buttons, selection, active icons. */
    primary: string
    primaryDisabled: string
    onPrimary: string
    /** Pale tint of the accent for selected areas. */
    backgroundPrimaryLight: string
    /** The screen, behind cells and cards. */
    background: string
    /** Cells, cards, sheets, the tab bar. */
    surface: string
    /** Tooltips and their arrow. */
    raisedSurface: string
    onSurface: string
    /** Subtle fill on a surface, such as a secondary button. */
    onSurfaceVariant: string
    /** Secondary icons and spinners. */
    onSurfaceSecondary: string
    onSurfaceDisabled: string
    onSurfaceHovered: string
    success: string
    successLight: string
    error: string
    transparent: string
    statusBar: string
  }
  /** Ever stronger neutral fills for nested areas. Skeletons are `surface3` with a band of `surface5`. */
  surface: Record<'surface2' | 'surface3' | 'surface4' | 'surface5', string>
  elements: {
    input: string
    inputFocused: string
    searchBg: string
    searchBgFocused: string
    /** Separators and borders. */
    outline: string
    outlinePrimary: string
    shortcutTooltipBg: string
    toastBg: string
    clozeBg: string
    /** Masks of image occlusion. */
    ioBg: string
    ioBgDisabled: string
    ioStroke: string
    ioStrokeDisabled: string
    freezeBg: string
    /** Today's cell in the activity calendar. */
    today: string
    shareStatus: string
    whatsNewBg: string
    whatsNewTitle: string
    whatsNewDescription: string
    whatsNewOutline: string
    updateBg: string
    updateTitle: string
    updateOutline: string
    /** The dimming layer behind modals and sheets. */
    backdrop: string
    accentButton: string
    webPromoBannerShadow: string
    storiesBg: string
    searchQueryHighlightBg: string
    avatarEditOverlay: string
  }
  /** By the names of `CardAnswerButtonType`, not by its wire values. */
  learnButtons: { bg: LearnButtonColors; text: LearnButtonColors }
  text: {
    primary: string
    secondary: string
    disabled: string
    /** On accent and destructive fills. */
    onColor: string
  }
  /** What users pick by hue: folders, text colours, card states. */
  colors: Record<Hue | `${Hue}Light`, string>
  gradient: {
    ai: Gradient
    libraryWording: Gradient
    /** From the screen's background into transparency, behind controls pinned over a scrolling list. */
    deckInfoScroll: Gradient
    branded: Gradient
  }
  /** Pale backgrounds by hue. */
  highlight: Record<Hue, string>
}

type PathsTo<Value, Node> = {
  [Key in keyof Node & string]: Node[Key] extends Value ? Key : `${Key}.${PathsTo<Value, Node[Key]>}`
}[keyof Node & string]

/** A colour of the theme by its path, such as "system.onSurface". */
export type ColorToken = PathsTo<string, Omit<ThemeColors, 'gradient'>>
