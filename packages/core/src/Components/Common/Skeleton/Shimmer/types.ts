import type { MotionStyle } from '@core/Platform/MotionView/types'
import type { FC } from 'react'

/** The moving light of a placeholder, with colours from left to right. */
export type Shimmer = FC<{ colors: readonly [string, string, ...string[]]; style: MotionStyle }>
