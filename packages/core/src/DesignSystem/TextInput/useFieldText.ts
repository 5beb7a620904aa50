import { useState } from 'react'

type Options = {
  value: string | undefined
  defaultValue: string | undefined
  maxLength: number | undefined
}

/** What stands in a field, whether its owner holds the text or the field itself. */
export function useFieldText({ value, defaultValue, maxLength }: Options) {
  const [initialText] = useState(() => defaultValue?.slice(0, maxLength))
  const [typedText, setTypedText] = useState(initialText ?? '')
  return { text: value ?? typedText, initialText, setTypedText }
}
