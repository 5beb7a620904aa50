import { CoreI18n } from '@core/Localisation/CoreI18n'
import { DoneIcon } from '../../Icons/ControlGlyphs'
import { Button, type ButtonProps } from '../Button/Button'

/** The small round check mark: the same wherever something is saved. */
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
      // It stands in headers, in the middle of their height.
      style={[{ alignSelf: 'auto' }, style]}
    />
  )
}
