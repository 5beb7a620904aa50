import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { type CardAnswerButtonType, keyFromValue } from '@core/Models/CardAnswerButton'

/** The colours of a grade, shared by its button and the square that confirms it. */
export function getAnswerColors({ learnButtons }: ThemeColors, type: CardAnswerButtonType) {
  const member = keyFromValue(type) ?? 'good'
  return { background: learnButtons.bg[member], text: learnButtons.text[member] }
}
