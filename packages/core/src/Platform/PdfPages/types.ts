import type { FC } from 'react'

export type PdfPageProps = {
  uri: string
  /** From 1 on. */
  pageNumber: number
  /** Points. The page fills it, and may be cut at the lower edge. */
  width: number
  height: number
}

export type PdfPages = {
  /** Shows nothing: opens a file and tells how many pages it has, or that it can't be read. */
  PdfInfo: FC<{ uri: string; onLoad: (pageCount: number) => void; onError: () => void }>
  /** One page as a picture. */
  PdfPage: FC<PdfPageProps>
}
