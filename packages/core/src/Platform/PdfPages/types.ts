import type { FC } from 'react'

export type PdfPageProps = {
  uri: string
  /** Starts at 1. */
  pageNumber: number
  /** In points. The page fills the width, and may be cut at the lower edge. */
  width: number
  height: number
}

export type PdfPages = {
  /** Renders nothing. Opens a file and reports its number of pages, or that it cannot be read. */
  PdfInfo: FC<{ uri: string; onLoad: (pageCount: number) => void; onError: () => void }>
  /** A page as a picture. */
  PdfPage: FC<PdfPageProps>
}
