import type { ComponentType } from 'react'
import { useTheme } from '../../Themes/useTheme'
import type { ThemeColors } from '../../Tokens/ThemeColors/ThemeColors'
import type { MarkProps } from './Mark'

type SystemColor = keyof ThemeColors['system']

type ThemedMarkProps = { Drawing: ComponentType<MarkProps>; color: SystemColor; fill: SystemColor }

function ThemedMark({ Drawing, color, fill }: ThemedMarkProps) {
  const { system } = useTheme().colors
  return <Drawing color={system[color]} fill={system[fill]} />
}

/** The Apple logo in the theme's strongest contrast. */
export function makeAppleIcon(drawing: ComponentType<MarkProps>): ComponentType {
  return () => <ThemedMark Drawing={drawing} color="surface" fill="onSurface" />
}

/** The mail icon on a plain plate. */
export function makeEmailIcon(drawing: ComponentType<MarkProps>): ComponentType {
  return () => <ThemedMark Drawing={drawing} color="onSurface" fill="onSurfaceVariant" />
}
