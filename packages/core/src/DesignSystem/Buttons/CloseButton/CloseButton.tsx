import { CoreI18n } from '@core/Localisation/CoreI18n'
import { CloseIcon } from '../../Icons/ControlGlyphs'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

export function CloseButton(props: Omit<IconButtonProps, 'icon'>) {
  return (
    <IconButton
      withBackdrop
      size="small"
      type="secondary"
      spokenName={CoreI18n.t('Common_Close')}
      {...props}
      icon={CloseIcon}
    />
  )
}
