import type { StagePage } from '../Messages/StageMessage'
import { createScriptPolicy } from './createScriptPolicy'

/** The bundled script of a card page, put here by the build. */
declare const CARD_SCRIPT: string

type Options = {
  sharedCss: string
  /** Leaves out the card's own scripts. */
  isQuiet: boolean
}

/**
 * The document of one card. Our own script comes first, so that unclosed markup of the card cannot break it and the
 * card's scripts cannot read its data. The policy that blocks the card's scripts comes later, since it would also
 * block ours.
 */
export function createPageDocument(page: StagePage, { sharedCss, isQuiet }: Options) {
  const script = `(() => {
    document.currentScript.remove()
    ${CARD_SCRIPT}
    ${page.injectedJavaScript}
    cardPage.whenShown(() => { ${page.onLoadInjectJavaScript} })
  })()`
  const policy = isQuiet ? createScriptPolicy() : ''
  return `<!doctype html><html translate="no"><meta charset="utf-8"><script>${script}</script>${policy}<style>${sharedCss}</style>${page.html}`
}
