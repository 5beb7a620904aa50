export const ThemeID = {
  dark: 'dark',
  light: 'light',
  customMiravel: 'customMiravel',
  customAutumn: 'customAutumn',
} as const
export type ThemeID = (typeof ThemeID)[keyof typeof ThemeID]

export function checkIsThemeID(value: unknown): value is ThemeID {
  return typeof value === 'string' && Object.hasOwn(ThemeID, value)
}
