import { IS_FOR_AUTOMATED_RUNS } from '@core/Config/BuildFlags'
import { IS_NATIVE } from '@core/Platform/Flags'

/** Some tools find the controls of phones only by their label. */
const HAS_IDENTIFIERS_AS_LABELS = IS_FOR_AUTOMATED_RUNS && IS_NATIVE

/**
 * Tests find a control by its identifier. Screen readers say its label, and people who control the device by voice press
 * it by that: its name, or without one the text in it.
 */
export const getLabelProps = (identifier: string | undefined, name?: string) => ({
  accessibilityLabel: HAS_IDENTIFIERS_AS_LABELS ? identifier : name,
  testID: identifier,
})
