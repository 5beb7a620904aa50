import { cutText } from '@core/Utils/cutText'
import { useLayoutEffect, useState } from 'react'

type Options = {
  value: string | undefined
  defaultValue: string | undefined
  maxLength: number | undefined
}

/** The text of a field, whether it is controlled or not. */
export function useFieldText({ value, defaultValue, maxLength }: Options) {
  const [initialText] = useState(() => defaultValue && cutText(defaultValue, maxLength))
  const [typedText, setTypedText] = useState(initialText)
  const isControlled = value !== undefined
  // In a sheet, a typed letter comes back as the new value one update later. If the field was drawn with the old one
  // before, its text would change twice: the caret would jump, and Japanese words would break while they are composed.
  useLayoutEffect(() => {
    if (isControlled && typedText !== undefined) setTypedText(undefined)
  }, [isControlled, typedText])
  const text = typedText ?? value ?? ''
  return { text, value: isControlled ? text : undefined, initialText, setTypedText }
}
