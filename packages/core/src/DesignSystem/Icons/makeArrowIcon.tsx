import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import type { IconComponent, IconProps } from './makeIcon'

export type ArrowDirection = 'left' | 'right' | 'up' | 'down'

type ArrowIconProps = IconProps & {
  direction?: ArrowDirection
  opacity?: number
}

/** Creates four arrows from one that points right. */
export function makeArrowIcon(Icon: IconComponent): ComponentType<ArrowIconProps> {
  return ({ direction = 'right', opacity, style, ...props }) => (
    <Icon {...props} style={[rotations[direction], style, opacity !== undefined && { opacity }]} />
  )
}

const rotations = StyleSheet.create({
  right: {},
  down: { transform: [{ rotate: '90deg' }] },
  left: { transform: [{ rotate: '180deg' }] },
  up: { transform: [{ rotate: '270deg' }] },
})
