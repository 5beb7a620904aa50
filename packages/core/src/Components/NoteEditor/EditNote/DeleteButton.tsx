import { Button, type ButtonProps } from '@core/DesignSystem/Buttons/Button/Button'
import { DeleteIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'

export const DeleteButton = (props: ButtonProps) => (
  <Button
    type="tertiary"
    size="small"
    icon={DeleteIcon}
    style={{ marginVertical: Spacing.Four }}
    {...props}
  />
)
