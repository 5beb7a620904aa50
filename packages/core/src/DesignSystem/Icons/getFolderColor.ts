import type { ThemeColors } from '../Tokens/ThemeColors/ThemeColors'

const FOLDER_COLORS = ['blue', 'violet', 'orange', 'red', 'green'] as const

/** The colour of a folder's icon and border ("primary"), or of the tile behind it ("background"). */
export function getFolderColor(
  name: string | null | undefined,
  colors: ThemeColors,
  variant: 'primary' | 'background',
): string | undefined {
  const color = FOLDER_COLORS.find(known => known === name)
  return color && colors[variant === 'background' ? 'highlight' : 'colors'][color]
}
