import { Announcement } from '@core/Components/Common/Announcement/Announcement'
import { BrowserPage } from '@core/Platform/BrowserPage'
import { type RefObject, useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'

type Props = { view: RefObject<View | null>; index: number }

/**
 * Says each page to screen readers as one text: browsers report the parts of a new page in any order. What the page
 * before has already said is left out.
 */
export function SpokenPage({ view, index }: Props) {
  const last = useRef({ index, lines: [] as string[] })
  const [text, setText] = useState('')
  useEffect(() => {
    const lines = BrowserPage.readLines(view.current)
    const known = index > last.current.index ? last.current.lines : []
    last.current = { index, lines }
    setText(lines.filter(line => !known.includes(line)).join(' '))
  }, [view, index])
  return <Announcement>{text}</Announcement>
}
