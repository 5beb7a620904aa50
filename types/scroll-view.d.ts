import type { View } from 'react-native'

declare module 'react-native' {
  interface ScrollView {
    /** The view that holds the content. React Native has it and leaves it out of its types. */
    getInnerViewRef(): View | null
  }
}
