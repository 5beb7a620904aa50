import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'

const TITLE_KEYS: Readonly<Record<CardAnswerButtonType, CorePlainKey>> = {
  [CardAnswerButtonType.again]: 'Learning_Buttons_Again',
  [CardAnswerButtonType.hard]: 'Learning_Buttons_Hard',
  [CardAnswerButtonType.good]: 'Learning_Buttons_Good',
  [CardAnswerButtonType.easy]: 'Learning_Buttons_Easy',
  [CardAnswerButtonType.notQuite]: 'Learning_Buttons_NotQuite',
  [CardAnswerButtonType.gotIt]: 'Learning_Buttons_GotIt',
}

export const getTitle = (type: CardAnswerButtonType) => CoreI18n.t(TITLE_KEYS[type])

export const BUTTON_TYPE_SHORTCUT_TYPE_MAP: Readonly<Record<CardAnswerButtonType, ShortcutType>> = {
  [CardAnswerButtonType.again]: ShortcutType.SpacedRepetitionAgain,
  [CardAnswerButtonType.hard]: ShortcutType.SpacedRepetitionHard,
  [CardAnswerButtonType.good]: ShortcutType.SpacedRepetitionGood,
  [CardAnswerButtonType.easy]: ShortcutType.SpacedRepetitionEasy,
  [CardAnswerButtonType.notQuite]: ShortcutType.SpeedLearningNotQuite,
  [CardAnswerButtonType.gotIt]: ShortcutType.SpeedLearningGotIt,
}
