import type { StagePage } from '../Messages/StageMessage'

/** The bundled script of a card page, put here by the build. */
declare const CARD_SCRIPT: string

type Options = {
  sharedCss: string
  /** Leaves the scripts out that come with the card. */
  isQuiet: boolean
}

/**
 * The document of one card. Our own script stands first: whatever the card's HTML leaves open or closes too
 * early comes after it, and the card's scripts find neither the script nor what it keeps to itself.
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
