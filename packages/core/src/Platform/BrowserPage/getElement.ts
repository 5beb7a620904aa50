/** In browsers a view is its element. */
export const getElement = (view: unknown) => (view instanceof HTMLElement ? view : null)
