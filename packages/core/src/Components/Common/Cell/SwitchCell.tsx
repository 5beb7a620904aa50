import { Switch } from '../Switch/Switch'
import { Cell, type CellProps } from './Cell'

type Props = CellProps & {
  value: boolean
  onValueChange: (value: boolean) => void
}

/** The whole row switches. */
export function SwitchCell({ value, onValueChange, isDisabled = false, ...props }: Props) {
  return (
    <Cell
      role="switch"
      aria-checked={value}
      {...props}
      isDisabled={isDisabled}
      hapticFeedbackType="light"
      onPress={() => onValueChange(!value)}
      rightView={
        <Switch
          value={value}
          isDisabled={isDisabled}
          isFocusable={false}
          onValueChange={onValueChange}
          testID={props.testID && `cell_switch_${props.testID}`}
        />
      }
    />
  )
}
