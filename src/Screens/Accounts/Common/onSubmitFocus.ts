import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

/** The submit key of a field leads to the next one. */
export const onSubmitFocus = (next: RefObject<TextInput | null>) => () => next.current?.focus()
