import { CoreI18n } from '@core/Localisation/CoreI18n'
import { BackIcon } from '../../Icons/ControlGlyphs'
import { IconButton, type IconButtonProps } from '../IconButton/IconButton'

type Props = Pick<
  IconButtonProps,
  'onPress' | 'style' | 'accessibilityLabel' | 'isGestureTouchable' | 'type' | 'testID'
>

/** `style` positions the button. */
export function BackButton({ type = 'secondary', style, ...props }: Props) {
  return (
    <IconButton
      {...props}
      spokenName={CoreI18n.t('Spoken_Back')}
      icon={BackIcon}
      size="small"
      type={type}
      containerStyle={style}
    />
  )
}
