import type { StagePage } from '../Messages/StageMessage'

/** The bundled script of a card page, put here by the build. */
declare const CARD_SCRIPT: string

type Options = {
  sharedCss: string
  /** Leaves out the card's own scripts. */
  isQuiet: boolean
}

/**
 * The document of one card. Our own script comes first, so that unclosed markup of the card cannot break it and the
 * card's scripts cannot read its data.
 */
export function createPageDocument(page: StagePage, { sharedCss, isQuiet }: Options) {
  const nonce = isQuiet ? crypto.getRandomValues(new Uint32Array(4)).join('') : ''
  const policy = isQuiet
    ? `<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${nonce}'">`
    : ''
  const script = `(() => {
    document.currentScript.remove()
    ${CARD_SCRIPT}
    ${page.injectedJavaScript}
    cardPage.whenShown(() => { ${page.onLoadInjectJavaScript} })
  })()`
  return `<!doctype html><meta charset="utf-8">${policy}<script nonce="${nonce}">${script}</script><style>${sharedCss}</style>${page.html}`
}
