import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

/** Sets the screen's title in the browser's tab and history, and for screen readers. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
}
