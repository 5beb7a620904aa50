/** Styles of presets come from users: none may end the element and go on as markup. */
export const createStyleElement = (css: string) => `<style>${css.replace(/<\/(?=style)/gi, '<\\/')}</style>`
