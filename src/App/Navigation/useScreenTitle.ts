import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

/** Names the screen in the browser's tab and history, and for screen readers, by what it shows. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])
}
