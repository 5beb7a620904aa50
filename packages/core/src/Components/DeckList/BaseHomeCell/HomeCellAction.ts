import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'

/** A point in the window. */
export type Position = { x: number; y: number }

/** An action of a row: behind its right edge on phones and tablets, in its menu in browsers. */
export type HomeCellAction = {
  title: string
  icon: IconComponent
  /** In browsers it gets the position of the menu. */
  onPress: (position?: Position) => void
  isDisabled?: boolean
  type?: 'destructive'
}
