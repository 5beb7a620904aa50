import { type IconComponent, makeIcon } from '@core/DesignSystem/Icons/makeIcon'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import Check from 'lucide-react-native/icons/check'
import CheckCheck from 'lucide-react-native/icons/check-check'
import EqualApproximately from 'lucide-react-native/icons/equal-approximately'
import RotateCcw from 'lucide-react-native/icons/rotate-ccw'

export const AgainIcon = makeIcon(RotateCcw)
export const HardIcon = makeIcon(EqualApproximately)
export const GoodIcon = makeIcon(Check)
export const EasyIcon = makeIcon(CheckCheck)

export const TYPE_TO_ICON_MAP: Readonly<Record<CardAnswerButtonType, IconComponent>> = {
  [CardAnswerButtonType.again]: AgainIcon,
  [CardAnswerButtonType.hard]: HardIcon,
  [CardAnswerButtonType.notQuite]: HardIcon,
  [CardAnswerButtonType.good]: GoodIcon,
  [CardAnswerButtonType.gotIt]: GoodIcon,
  [CardAnswerButtonType.easy]: EasyIcon,
}
