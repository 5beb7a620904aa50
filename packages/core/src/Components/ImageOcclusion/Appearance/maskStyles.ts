import { IS_WEB } from '@core/Platform/Flags'
import type { ViewStyle } from 'react-native'
import { IO_MASK_BORDER } from '../constants'
import { IO_CARD_MASK_COLORS } from './cardMasks'

const IO_BUILDER_MASK_BORDER_RADIUS = { mobile: 4, tablet: 12 } as const
/** On phones and tablets the focused mask has square corners, which fit its handles. */
export const IO_BUILDER_FOCUSED_MASK_BORDER_RADIUS = 0
export const IO_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS = 2
export const IO_WEB_BUILDER_REVIEW_PREVIEW_MASK_BORDER_RADIUS = 4

/** Points added around a mask that was detected in the picture. */
const IO_BUILDER_DETECTED_MASK_PADDING = { mobile: 1, tablet: 3 } as const

const getIOBuilderMaskBorderRadius = (isTablet: boolean) =>
  isTablet ? IO_BUILDER_MASK_BORDER_RADIUS.tablet : IO_BUILDER_MASK_BORDER_RADIUS.mobile

const getIOBuilderWebMaskBorderRadius = (isTablet: boolean) => 2 * getIOBuilderMaskBorderRadius(isTablet)

export const getIOBuilderDetectedMaskPadding = (isTablet: boolean) =>
  isTablet ? IO_BUILDER_DETECTED_MASK_PADDING.tablet : IO_BUILDER_DETECTED_MASK_PADDING.mobile

/** The base style of all masks in the builder, including the one being drawn. */
export const getBaseMaskStyle = (isTablet: boolean) =>
  ({
    position: 'absolute',
    backgroundColor: IO_CARD_MASK_COLORS.builderFill,
    borderColor: IO_CARD_MASK_COLORS.builderBorder,
    borderWidth: IO_MASK_BORDER,
    borderRadius: IS_WEB ? getIOBuilderWebMaskBorderRadius(isTablet) : getIOBuilderMaskBorderRadius(isTablet),
  }) satisfies ViewStyle
