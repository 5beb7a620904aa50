import type { View } from 'react-native'

/** Lets one view move on from where another stands that is drawn alike and is about to go. */
export type ContinueMotions = (from: View | null, to: View | null) => void
