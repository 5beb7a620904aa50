import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useStableValue } from '@core/Utils/useStableValue'
import { useMemo } from 'react'
import { Platform, StyleSheet } from 'react-native'
import type { EditorContent } from '../../Messages/BridgeMessage'
import { generateHTMLTemplate } from '../generateHTMLTemplate'
import type { RichTextEditorProps } from './types'

const toNumber = (length: unknown) => (typeof length === 'number' ? length : undefined)

/** Separates the heights, which the page must know, from the rest of the style. */
export function splitStyle(style: RichTextEditorProps['style']) {
  const { height, minHeight, maxHeight, ...containerStyle } = StyleSheet.flatten(style) ?? {}
  const heights = { height: toNumber(height), minHeight: toNumber(minHeight), maxHeight: toNumber(maxHeight) }
  return { heights, containerStyle }
}

type Options = RichTextEditorProps & {
  /** Another key loads a new page. */
  pageKey: number
  getContent: () => Pick<EditorContent, 'html' | 'revision'>
}

/** The document of the web view. When the editor's look changes, the new one holds the text written so far. */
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
    language: CoreI18n.getLocale(),
    unreadableText: CoreI18n.t('RTE_unreadableText'),
    codeBlockTitles: {
      language: CoreI18n.t('RTE_codeBlock_language'),
      copy: CoreI18n.t('RTE_codeBlock_copy'),
    },
    removedActions,
  })

  // A newly picked language for code blocks is no reason to load a new page.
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
