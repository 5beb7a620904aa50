import { act, render } from '@testing-library/react-native'
import { createRef } from 'react'
import type { BridgeMessage } from '../../Messages/BridgeMessage'
import type { EditorWebView } from '../EditorWebView/types'
import { RichTextEditor } from './RichTextEditor'
import type { RichTextEditorHandle } from './types'

let page: Parameters<EditorWebView>[0]
jest.mock('../EditorWebView', () => ({
  EditorWebView: (props: typeof page) => {
    page = props
    return null
  },
}))

const report = (html: string, revision: number): BridgeMessage => ({
  type: 'EVENT',
  event: 'onChangeContent',
  data: { html, json: {}, plainText: html, revision },
})

test('what is typed into a text while another takes its place does not count', async () => {
  const ref = createRef<RichTextEditorHandle>()
  const reported: string[] = []
  await render(<RichTextEditor ref={ref} onChangeContent={({ html }) => reported.push(html)} />)
  await act(() => {
    page.onMessage(report('one', 0))
    ref.current?.setContent('')
    page.onMessage(report('one more', 0))
    page.onMessage(report('two', 1))
  })
  expect(reported).toEqual(['one', 'two'])
})
