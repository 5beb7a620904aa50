import { IS_CHROME_EXTENSION, IS_WEB_MOBILE } from '@core/Platform/Flags'
import { BULLETIN_WEB_SIZE_MAP, type BulletinWebSize } from './constants'

const WIDE_WINDOW = 1200

export function getResponsiveContentWidth(
  webSize: BulletinWebSize,
  windowWidth: number,
): number | `${number}%` {
  if (webSize === 'full') return '100%'
  if (IS_CHROME_EXTENSION || IS_WEB_MOBILE) return '95%'
  const width = BULLETIN_WEB_SIZE_MAP[webSize]
  return windowWidth < WIDE_WINDOW ? Math.min(width, Math.floor(windowWidth * 0.85)) : width
}
