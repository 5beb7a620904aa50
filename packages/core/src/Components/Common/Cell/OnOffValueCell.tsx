import { CoreI18n } from '@core/Localisation/CoreI18n'
import { Cell, type CellProps } from './Cell'
import { ValueColor } from './ValueColor'

/** Shows whether a setting is on; it is changed elsewhere. */
export function OnOffValueCell({ isOn, ...props }: CellProps & { isOn: boolean }) {
  return (
    <Cell
      {...props}
      value={CoreI18n.t(isOn ? 'Common_On' : 'Common_Off')}
      valueColor={isOn ? ValueColor.default : ValueColor.gray}
    />
  )
}
