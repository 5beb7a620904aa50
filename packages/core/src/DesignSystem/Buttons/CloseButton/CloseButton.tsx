import { CloseIcon } from '../../Icons/ControlGlyphs'
import { Spacing } from '../../Tokens/Spacing'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

/** Together with the button's own size, what a finger hits. */
const HIT_SLOP = Spacing.Three / 2

export function CloseButton(props: Omit<IconButtonProps, 'icon'>) {
  return (
    <IconButton withBackdrop size="small" type="secondary" hitSlop={HIT_SLOP} {...props} icon={CloseIcon} />
  )
}
