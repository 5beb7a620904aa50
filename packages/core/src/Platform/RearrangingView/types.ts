import type { FC } from 'react'
import type { ViewProps } from 'react-native'

/** Slides to its new place when a neighbour appears or disappears. */
export type RearrangingView = FC<ViewProps>
