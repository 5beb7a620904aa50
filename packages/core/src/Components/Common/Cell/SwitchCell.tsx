import { Switch } from '../Switch/Switch'
import { Cell, type CellProps } from './Cell'

type Props = CellProps & {
  value: boolean
  onValueChange: (value: boolean) => void
}

/** The whole row switches, as a larger target for fingers. Its badge may be a button, which no switch may hold. */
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
