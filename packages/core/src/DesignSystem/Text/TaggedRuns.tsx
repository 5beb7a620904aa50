import { Children, type ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { splitTags } from './splitTags'

export type TextStyles = Record<string, StyleProp<TextStyle>>

/** Renders the parts inside `<name>…</name>` in the style with that name. */
export function TaggedRuns({ children, textStyles }: { children: ReactNode; textStyles: TextStyles }) {
  return Children.toArray(children).map(child => {
    if (typeof child !== 'string') return child
    return splitTags(child).map(({ text, tag }, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text never move.
      <Text key={index} style={tag && textStyles[tag]}>
        {text}
      </Text>
    ))
  })
}
