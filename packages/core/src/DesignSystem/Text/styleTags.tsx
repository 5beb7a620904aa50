import { Children, type ReactNode } from 'react'
import { type StyleProp, Text, type TextStyle } from 'react-native'
import { splitTags } from './splitTags'

export type TextStyles = Record<string, StyleProp<TextStyle>>

/** Gives the parts inside `<name>…</name>` the style with that name. */
export const styleTags = (children: ReactNode, textStyles: TextStyles) =>
  Children.toArray(children).map(child => {
    if (typeof child !== 'string') return child
    return splitTags(child).map(({ text, tag }, index) =>
      tag ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text never move.
        <Text key={index} style={textStyles[tag]}>
          {text}
        </Text>
      ) : (
        text
      ),
    )
  })
