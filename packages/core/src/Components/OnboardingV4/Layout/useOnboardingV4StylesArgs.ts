import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import type { StyleFactory } from '@core/DesignSystem/Themes/useStyles'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'

/** Like `useOnboardingV4Styles`, for styles that also depend on the component's values. */
export const useOnboardingV4StylesArgs = <Args extends readonly unknown[], Sheet>(
  createStyles: (...args: Args) => StyleFactory<Sheet>,
  args: Readonly<NoInfer<Args>>,
): Sheet => useStylesArgs<Args, Sheet>(createStyles, args, ThemeID.light)
