import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Cell, type CellProps } from './Cell'
import { ValueColor } from './ValueColor'

/** Shows whether something is on; the change is made elsewhere. */
export function OnOffValueCell({ isOn, ...props }: CellProps & { isOn: boolean }) {
  return (
    <Cell
      {...props}
      value={CoreI18n.t(isOn ? 'Common_On' : 'Common_Off')}
      valueColor={isOn ? ValueColor.default : ValueColor.gray}
    />
  )
}
