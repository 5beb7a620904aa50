import { IS_WEB } from '@core/Platform/Flags'
import type { ComponentType } from 'react'
import type { DrawingProps } from '../makeIcon'

/** A community's logo in its own colours, always in the same size. */
export function makeSocialIcon(
  Drawing: ComponentType<DrawingProps>,
  height = IS_WEB ? 30 : 35,
): ComponentType {
  return () => <Drawing width={height} height={height} />
}
