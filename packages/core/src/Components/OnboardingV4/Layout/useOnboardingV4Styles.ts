import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { type StyleFactory, useStyles } from '@core/DesignSystem/Themes/useStyles'

/** The onboarding looks the same whatever theme the user has elsewhere. */
export const useOnboardingV4Styles = <Sheet>(createStyles: StyleFactory<Sheet>): Sheet =>
  useStyles(createStyles, ThemeID.light)
