import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'

/** The editor has a header of its own. Until it is there, the navigator's header leads back. */
export function useEditorHeader(isEditorShown: boolean) {
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ headerShown: !isEditorShown }), [navigation, isEditorShown])
}
