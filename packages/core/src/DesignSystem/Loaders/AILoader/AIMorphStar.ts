import { createThemedItem } from '../../Themes/themedItem'
import AIMorphStarDark from './animations/AIMorphStarDark.generated.json'
import AIMorphStarLight from './animations/AIMorphStarLight.generated.json'

export const AIMorphStar = createThemedItem({
  dark: AIMorphStarDark,
  light: AIMorphStarLight,
  customMiravel: AIMorphStarLight,
  customAutumn: AIMorphStarLight,
})
