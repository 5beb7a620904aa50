import { ArrowIcon } from '../../Icons/ControlGlyphs'
import { DEFAULT_ICON_SIZE } from '../../Icons/constants'
import type { ArrowDirection } from '../../Icons/makeArrowIcon'
import { BUTTON_X_SMALL_ICON_SIZE } from '../constants'
import { getSpokenName } from '../getSpokenName'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

type Props = Omit<IconButtonProps, 'icon' | 'accessibilityLabel'> & { arrowDirection?: ArrowDirection }

export function ArrowButton({ arrowDirection, ...props }: Props) {
  const iconSize = props.size === 'large' ? DEFAULT_ICON_SIZE : BUTTON_X_SMALL_ICON_SIZE
  return (
    <IconButton
      type="outlined"
      aria-label={getSpokenName(`arrow_${arrowDirection ?? 'right'}`)}
      {...props}
      accessibilityLabel="arrow_button"
      icon={<ArrowIcon direction={arrowDirection} size={iconSize} colorToken="system.onSurface" />}
    />
  )
}
