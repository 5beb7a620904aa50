/** Presets contain styles written by users, which must not close the element and add markup. */
export const createStyleElement = (css: string) => `<style>${css.replace(/<\/(?=style)/gi, '<\\/')}</style>`
