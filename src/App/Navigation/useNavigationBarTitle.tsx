import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { NavigationBarTitle } from './NavigationBarTitle'

/** Sets a screen's title and the number of its items. Without a title the route's own stays. */
export function useNavigationBarTitle(title: string | undefined, value: number | undefined) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    if (!title) return
    navigation.setOptions({ title, headerTitle: () => <NavigationBarTitle title={title} value={value} /> })
  }, [navigation, title, value])
}
