import { IS_WEB } from '../Flags'
import type { UseIsScreenReaderOn } from './types'

/** A browser that previews a phone names its controls like that phone. */
export const useIsScreenReaderOn: UseIsScreenReaderOn = () => IS_WEB
