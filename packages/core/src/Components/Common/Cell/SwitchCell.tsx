import { Switch } from '../Switch/Switch'
import { Cell, type CellProps } from './Cell'

type Props = CellProps & {
  value: boolean
  onValueChange: (value: boolean) => void
}

/**
 * A press anywhere on the row switches it. The row itself is not the switch, since its badge may be a button, which a
 * switch cannot contain.
 */
export function SwitchCell({ value, onValueChange, isDisabled = false, ...props }: Props) {
  return (
    <Cell
      {...props}
      isLabel
      isDisabled={isDisabled}
      hapticFeedbackType="light"
      onPress={() => onValueChange(!value)}
      rightView={
        <Switch
          value={value}
          isDisabled={isDisabled}
          aria-label={props.title}
          onValueChange={onValueChange}
          testID={props.testID && `cell_switch_${props.testID}`}
        />
      }
    />
  )
}
