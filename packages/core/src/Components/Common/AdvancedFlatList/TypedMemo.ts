import { memo } from 'react'

/** `memo` for components that are generic over their item type, which it would forget. */
export const TypedMemo: <Component>(component: Component) => Component = memo
