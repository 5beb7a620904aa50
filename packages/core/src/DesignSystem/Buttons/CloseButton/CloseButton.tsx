import { CloseIcon } from '../../Icons/ControlGlyphs'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

export function CloseButton(props: Omit<IconButtonProps, 'icon'>) {
  return <IconButton withBackdrop size="small" type="secondary" {...props} icon={CloseIcon} />
}
