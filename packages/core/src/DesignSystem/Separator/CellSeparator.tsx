import { useStyles } from '../Themes/useStyles'
import { createStyles } from './createStyles'
import { Separator } from './Separator'

/** The line between the rows of a list. */
export function CellSeparator({ isMarginEnabled = true }: { isMarginEnabled?: boolean }) {
  const styles = useStyles(createStyles)
  return <Separator style={isMarginEnabled && styles.cellMargin} />
}
