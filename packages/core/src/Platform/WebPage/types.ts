import type { FC, Ref } from 'react'

export type WebPageHandle = { reload: () => void }

type Props = {
  ref?: Ref<WebPageHandle>
  url: string
  onStart: () => void
  /** Only for a page that has been loaded: a failure calls `onFail` alone. */
  onSuccess: () => void
  onFail: () => void
}

/** A page of the web inside the app. It fills its parent. */
export type WebPage = FC<Props>
