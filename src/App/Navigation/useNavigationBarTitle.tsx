import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { NavigationBarTitle } from './NavigationBarTitle'

/** Titles a screen, with how much there is of what it shows. Without a title the screen keeps that of its route. */
export function useNavigationBarTitle(title: string | undefined, value: number | undefined) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    if (!title) return
    navigation.setOptions({ title, headerTitle: () => <NavigationBarTitle title={title} value={value} /> })
  }, [navigation, title, value])
}
