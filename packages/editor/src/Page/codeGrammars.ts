import { all, createLowlight } from 'lowlight'

/** A script of its own, which comes with the first code block: it is larger than the rest of the editor. */
export const highlighter = createLowlight(all)
