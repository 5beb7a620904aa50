import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import type { StyleFactory } from '@core/DesignSystem/Themes/useStyles'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'

/** As `useOnboardingV4Styles`, for a sheet that also depends on values of the component. */
export const useOnboardingV4StylesArgs = <Args extends readonly unknown[], Sheet>(
  createStyles: (...args: Args) => StyleFactory<Sheet>,
  args: Readonly<NoInfer<Args>>,
): Sheet => useStylesArgs<Args, Sheet>(createStyles, args, ThemeID.light)
