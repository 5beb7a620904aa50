import { HAS_DEVELOPER_TOOLS } from '@core/Config/BuildFlags'
import { IS_NATIVE } from '@core/Platform/Flags'

/** Some tools for tests find the controls of phones only by their label. */
const HAS_IDENTIFIERS_AS_LABELS = HAS_DEVELOPER_TOOLS && IS_NATIVE

/**
 * Tests find a control by its identifier. Screen readers say its label, and people who control the device by voice press
 * it by that: its name, or without one the text in it.
 */
export const getLabelProps = (identifier: string | undefined, name?: string) => ({
  accessibilityLabel: HAS_IDENTIFIERS_AS_LABELS ? identifier : name,
  testID: identifier,
})
