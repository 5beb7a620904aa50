import type { TextStyles } from './styleTags'
import { type Props, Text } from './Text'

/** A translated text with styled parts, such as "Free for <highlight>7 days</highlight>". */
export function TaggedText(props: Props & { textStyles: TextStyles }) {
  return <Text {...props} />
}
