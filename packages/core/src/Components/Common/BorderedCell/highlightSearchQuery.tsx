import { Text } from '@core/DesignSystem/Text/Text'
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { splitBySearchQuery } from './splitBySearchQuery'

/** A text with the search query highlighted. Without a query the text is unchanged. */
export function highlightSearchQuery(
  text: string,
  query: string | undefined,
  highlightStyle: StyleProp<TextStyle>,
): ReactNode {
  if (!query) return text
  return splitBySearchQuery(text, query).map((run, index) =>
    run.isMatch ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text have no other identity.
      <Text key={index} style={highlightStyle}>
        {run.text}
      </Text>
    ) : (
      run.text
    ),
  )
}
