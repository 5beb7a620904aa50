import { type Ref, useCallback } from 'react'
import { Platform, type Role, type View } from 'react-native'

/**
 * Says that a touchable is a button. In a browser the attribute is set by hand: for the property,
 * react-native-web makes a `<button>`, which must hold no other control, such as the menu of a cell.
 */
export function useButtonRole(
  role: Role | undefined,
  isPressable: boolean,
  ref: Ref<View> | undefined,
): { role: Role | undefined; ref: Ref<View> | undefined } {
  const isButton = isPressable && (role === undefined || role === 'button')
  const setRole = useCallback(
    (view: View | null) => {
      if (view instanceof HTMLElement) view.setAttribute('role', 'button')
      if (typeof ref === 'function') return ref(view)
      if (ref) ref.current = view
    },
    [ref],
  )

  if (!isButton) return { role, ref }
  return Platform.OS === 'web' ? { role: undefined, ref: setRole } : { role: 'button', ref }
}
