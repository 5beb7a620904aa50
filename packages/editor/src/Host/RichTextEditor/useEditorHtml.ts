import { useStableValue } from '@core/Store/Utils/useStableValue'
import { useMemo } from 'react'
import { Platform, StyleSheet } from 'react-native'
import type { EditorContent } from '../../Messages/BridgeMessage'
import { generateHTMLTemplate } from '../generateHTMLTemplate'
import type { RichTextEditorProps } from './types'

const toNumber = (length: unknown) => (typeof length === 'number' ? length : undefined)

/** The lengths that the page must know, and the rest of the style. */
export function splitStyle(style: RichTextEditorProps['style']) {
  const { height, minHeight, maxHeight, ...containerStyle } = StyleSheet.flatten(style) ?? {}
  const heights = { height: toNumber(height), minHeight: toNumber(minHeight), maxHeight: toNumber(maxHeight) }
  return { heights, containerStyle }
}

type Options = RichTextEditorProps & {
  /** A new one asks for a new page. */
  pageKey: number
  getContent: () => Pick<EditorContent, 'html' | 'revision'>
}

/** The document of the web view. It changes with the editor's look, and then holds what has been written. */
export function useEditorHtml({ pageKey, getContent, htmlStyles, ...props }: Options) {
  const { title, placeholder, autoCapitalize, autoCorrect, enterKeyHint } = props
  const { mathErrorColor, removedActions } = props
  const look = useStableValue({
    ...htmlStyles,
    ...splitStyle(props.style).heights,
    title,
    placeholder,
    autoCapitalize,
    autoCorrect,
    enterKeyHint,
    mathErrorColor,
    removedActions,
  })

  // The language of new code blocks follows the last one picked, which is no reason to load a new page.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the content is what the page starts with
  return useMemo(() => {
    const { html, revision } = getContent()
    return generateHTMLTemplate({
      ...look,
      platform: Platform.OS,
      initialHTMLContent: html,
      revision,
      mediaOrigin: props.mediaOrigin,
      defaultCodeLanguage: props.defaultCodeLanguage ?? 'javascript',
    })
  }, [pageKey, look])
}
