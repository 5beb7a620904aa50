import { cutText } from '@core/Utils/cutText'
import { useState } from 'react'

type Options = {
  value: string | undefined
  defaultValue: string | undefined
  maxLength: number | undefined
}

/** The text of a field, whether it is controlled or not. */
export function useFieldText({ value, defaultValue, maxLength }: Options) {
  const [initialText] = useState(() => defaultValue && cutText(defaultValue, maxLength))
  const [typedText, setTypedText] = useState(initialText ?? '')
  return { text: value ?? typedText, initialText, setTypedText }
}
