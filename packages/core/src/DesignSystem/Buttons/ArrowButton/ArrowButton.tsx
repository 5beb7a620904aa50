import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { ArrowIcon } from '../../Icons/ControlGlyphs'
import { DEFAULT_ICON_SIZE } from '../../Icons/constants'
import type { ArrowDirection } from '../../Icons/makeArrowIcon'
import { BUTTON_X_SMALL_ICON_SIZE } from '../constants'
import { getSpokenName } from '../getSpokenName'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

type Props = Omit<IconButtonProps, 'icon' | 'accessibilityLabel'> & { arrowDirection?: ArrowDirection }

/** Left and right arrows turn pages. */
const SPOKEN_NAMES: Partial<Record<ArrowDirection, CorePlainKey>> = {
  left: 'DeckPreview_shortcuts_previous',
  right: 'Common_Next',
}

export function ArrowButton({ arrowDirection = 'right', ...props }: Props) {
  const spokenName = SPOKEN_NAMES[arrowDirection]
  const iconSize = props.size === 'large' ? DEFAULT_ICON_SIZE : BUTTON_X_SMALL_ICON_SIZE
  return (
    <IconButton
      type="outlined"
      spokenName={getSpokenName(`arrow_${arrowDirection}`, spokenName && CoreI18n.t(spokenName))}
      {...props}
      accessibilityLabel="arrow_button"
      icon={<ArrowIcon direction={arrowDirection} size={iconSize} colorToken="system.onSurface" />}
    />
  )
}
