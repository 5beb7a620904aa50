import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'

export const mapThemes = <T>(create: (id: ThemeID) => T): Record<ThemeID, T> => ({
  light: create(ThemeID.light),
  dark: create(ThemeID.dark),
  customMiravel: create(ThemeID.customMiravel),
  customAutumn: create(ThemeID.customAutumn),
})
