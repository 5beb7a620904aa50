import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { type StyleFactory, useStyles } from '@core/DesignSystem/Themes/useStyles'

/** The onboarding looks the same in every theme. */
export const useOnboardingV4Styles = <Sheet>(createStyles: StyleFactory<Sheet>): Sheet =>
  useStyles(createStyles, ThemeID.light)
