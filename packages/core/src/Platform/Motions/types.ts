import type { View } from 'react-native'

/** Continues the animations of a view in the identical one that replaces it. */
export type ContinueMotions = (from: View | null, to: View | null) => void
