import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DoneIcon } from '../../Icons/ControlGlyphs'
import { Button, type ButtonProps } from '../Button/Button'

/** The small round check mark for saving, shared by all screens. */
export function SaveButton({
  style,
  ...props
}: Omit<ButtonProps, 'icon' | 'shape' | 'size' | 'accessibilityLabel'>) {
  return (
    <Button
      spokenName={CoreI18n.t('Common_Save')}
      {...props}
      accessibilityLabel="save"
      icon={DoneIcon}
      shape="rounded"
      size="small"
      // Centres the button vertically in headers.
      style={[{ alignSelf: 'auto' }, style]}
    />
  )
}
