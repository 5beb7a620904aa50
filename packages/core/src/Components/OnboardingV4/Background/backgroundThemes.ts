/** The colours of each gradient, from top to bottom. */
export const BACKGROUND_THEMES = {
  sky: ['#abdfff', '#f3f8fb'],
  purple: ['#f2bcff', '#ffffff'],
  green: ['#c3ffaa', '#fbfbf3'],
  yellow: ['#fff0a7', '#fbfbf3'],
  lightBlue: ['#b6f0ff', '#fbfbf3'],
  blue: ['#b6d6ff', '#ffffff'],
} as const
export type BackgroundTheme = keyof typeof BACKGROUND_THEMES
