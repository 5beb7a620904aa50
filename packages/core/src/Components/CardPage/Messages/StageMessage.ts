/**
 * The stage is the only document of a web view. Each card page stands in its own frame on it, so the next page can be
 * laid out behind the visible one, and removing a frame removes everything that its card's scripts have left.
 */

/** A heavy style sheet that many pages share: fonts, formulas. The stage receives each once. */
export type SharedStyle = { name: string; css: string }

export type StagePage = {
  html: string
  /** Runs before the card's own content. */
  injectedJavaScript: string
  /** Runs when the page comes into view. */
  onLoadInjectJavaScript: string
  /** Names of shared styles. */
  styles: readonly string[]
}

/** From the app to the stage. */
export type StageRequest =
  | ({ type: 'addStyle' } & SharedStyle)
  /** The pages to hold; `shownID` is the visible one. Pages that the stage already has come without content. */
  | {
      type: 'setPages'
      shownID: number
      pages: readonly { id: number; page?: StagePage }[]
      /** New pages run without the scripts of their card. */
      isQuiet: boolean
    }
  /** A message for the visible page. */
  | { type: 'post'; message: string }

/** From the stage to the app. */
export type StageReport =
  /** The stage has just loaded and holds no pages. */
  | { type: 'ready' }
  | { type: 'shown'; id: number }
  /** The pages that are laid out: the visible one and those behind it. */
  | { type: 'laidOut'; ids: readonly number[] }
  /** A message of the visible page, unparsed. */
  | { type: 'message'; message: string }
