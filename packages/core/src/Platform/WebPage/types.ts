import type { FC, Ref } from 'react'

export type WebPageHandle = { reload: () => void }

type Props = {
  ref?: Ref<WebPageHandle>
  url: string
  onStart: () => void
  /** Not called after a failure, which calls only `onFail`. */
  onSuccess: () => void
  onFail: () => void
}

/** A web page inside the app. It fills its parent. */
export type WebPage = FC<Props>
