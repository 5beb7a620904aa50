import { memo } from 'react'

/** `memo` loses the type parameters of generic components; this keeps them. */
export const TypedMemo: <Component>(component: Component) => Component = memo
