import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'

/** A point of the window. */
export type Position = { x: number; y: number }

/** One action of a row: behind its right edge on phones and tablets, in its menu in a browser. */
export type HomeCellAction = {
  title: string
  icon: IconComponent
  /** In a browser it is told where the menu was opened. */
  onPress: (position?: Position) => void
  isDisabled?: boolean
  type?: 'destructive'
}
