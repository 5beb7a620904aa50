import type { StoryPageProps } from '../StoryPage'

export const MOONLIGHT = {
  backgroundColor: '#FFFFFF',
  shadowColor: '#DCE4FF',
  shadowOpacity: 0.8,
  shadowRadius: 64,
  shadowOffset: { width: 0, height: 0 },
} as const

/** A little larger than the page's width. Positions are offsets from the middle of the page. */
export function getMoonPlace({ width, height }: StoryPageProps['size']) {
  const size = 1.4 * width
  return {
    size,
    /** Only its top is visible above the lower edge. */
    setting: height / 2 + 0.3 * size,
    /** Its lower part is visible below the upper edge. */
    risen: -height / 2 - 0.1 * size,
  }
}
