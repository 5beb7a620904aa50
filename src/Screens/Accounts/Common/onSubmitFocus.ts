import type { RefObject } from 'react'
import type { TextInput } from 'react-native'

/** Moves to the next field when the user submits this one. */
export const onSubmitFocus = (next: RefObject<TextInput | null>) => () => next.current?.focus()
