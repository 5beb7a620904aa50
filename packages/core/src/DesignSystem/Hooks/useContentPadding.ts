import { calculateContentPadding } from '../Tokens/Spacing'
import { useIsTablet } from './useIsTablet'

export function useContentPadding(): number {
  return calculateContentPadding(useIsTablet())
}
