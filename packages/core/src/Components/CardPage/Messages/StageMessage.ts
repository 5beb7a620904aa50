/**
 * The stage is the one document of a web view's whole life. Each card page stands in a frame of its own on
 * it, so that the next one can be laid out behind the one on view and what a card leaves behind goes with it.
 */

/** A heavy style sheet that many pages share: fonts, formulas. The stage receives each once. */
export type SharedStyle = { name: string; css: string }

export type StagePage = {
  html: string
  /** Runs before anything of the card. */
  injectedJavaScript: string
  /** Runs when the page comes into view. */
  onLoadInjectJavaScript: string
  /** Names of shared styles. */
  styles: readonly string[]
}

/** From the app to the stage. */
export type StageRequest =
  | ({ type: 'addStyle' } & SharedStyle)
  /** The pages to hold, of which `shownID` is on view. Those that the stage knows come without content. */
  | {
      type: 'setPages'
      shownID: number
      pages: readonly { id: number; page?: StagePage }[]
      /** New pages run no script of their card. */
      isQuiet: boolean
    }
  /** For the page on view. */
  | { type: 'post'; message: string }

/** From the stage to the app. */
export type StageReport =
  /** The stage is new and holds nothing. */
  | { type: 'ready' }
  | { type: 'shown'; id: number }
  /** These pages are laid out, the one on view and those behind it. */
  | { type: 'laidOut'; ids: readonly number[] }
  /** From the page on view, as it came. */
  | { type: 'message'; message: string }
