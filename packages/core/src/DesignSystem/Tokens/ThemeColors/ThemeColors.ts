/** At least two colours, in the direction of the gradient. */
export type Gradient = readonly [string, string, ...string[]]

type LearnButtonColors = Record<'again' | 'hard' | 'good' | 'easy' | 'notQuite' | 'gotIt', string>

type Hue = 'green' | 'red' | 'blue' | 'orange' | 'violet'

/** The purpose of each colour. Every theme defines all of them. */
export type ThemeColors = {
  /** Colours with the same meaning in every theme. */
  constants: {
    white: string
    black: string
    /** The text of light outlined buttons. */
    primaryGrey: string
    primaryApple: string
    primaryGoogleBlue: string
  }
  system: {
    /** The accent colour: primary buttons, selections, active icons. */
    primary: string
    primaryDisabled: string
    onPrimary: string
    /** A pale accent for selected areas. */
    backgroundPrimaryLight: string
    /** The screen's background, behind cells and cards. */
    background: string
    /** The background of cells, cards, sheets and the tab bar. */
    surface: string
    /** The background of tooltips and their arrow. */
    raisedSurface: string
    onSurface: string
    /** A subtle fill on a surface, as for secondary buttons. */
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
  /** Neutral fills for nested areas, from weak to strong. Skeletons are `surface3` with a band of `surface5`. */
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
    /** The masks of image occlusion. */
    ioBg: string
    ioBgDisabled: string
    ioStroke: string
    ioStrokeDisabled: string
    freezeBg: string
    /** Today in the activity calendar. */
    today: string
    shareStatus: string
    whatsNewBg: string
    whatsNewTitle: string
    whatsNewDescription: string
    whatsNewOutline: string
    updateBg: string
    updateTitle: string
    updateOutline: string
    /** The dimmed background behind modals and sheets. */
    backdrop: string
    accentButton: string
    webPromoBannerShadow: string
    storiesBg: string
    searchQueryHighlightBg: string
    avatarEditOverlay: string
  }
  /** The keys match the names of `CardAnswerButtonType`, not its values. */
  learnButtons: { bg: LearnButtonColors; text: LearnButtonColors }
  text: {
    primary: string
    secondary: string
    disabled: string
    /** Text on accent and destructive fills. */
    onColor: string
  }
  /** Colours that users choose: for folders, texts and card states. */
  colors: Record<Hue | `${Hue}Light`, string>
  gradient: {
    ai: Gradient
    libraryWording: Gradient
    /** Fades from the screen's background to transparent, behind controls over a scrolling list. */
    deckInfoScroll: Gradient
    branded: Gradient
  }
  /** Pale backgrounds by hue. */
  highlight: Record<Hue, string>
}

type PathsTo<Value, Node> = {
  [Key in keyof Node & string]: Node[Key] extends Value ? Key : `${Key}.${PathsTo<Value, Node[Key]>}`
}[keyof Node & string]

/** The path of a theme colour, such as "system.onSurface". */
export type ColorToken = PathsTo<string, Omit<ThemeColors, 'gradient'>>
