import { all, createLowlight } from 'lowlight'

/** A script of its own, which comes with the first code block: it is a third of the editor, and most notes hold no code. */
export const highlighter = createLowlight(all)
