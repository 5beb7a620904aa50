import type { FC } from 'react'
import type { ViewProps } from 'react-native'

/** Glides to its new place when a neighbour comes or goes. */
export type RearrangingView = FC<ViewProps>
