import { type Ref, useCallback } from 'react'
import { Platform, type Role, type View } from 'react-native'

/**
 * Marks a touchable as a button. In browsers the attribute is set directly: for the `role` property, react-native-web
 * renders a `<button>`, which cannot contain other controls such as a cell's menu.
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
