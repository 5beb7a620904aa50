declare const hljs: {
  getLanguage(name: string): object | undefined
  highlight(code: string, options: { language: string }): { value: string }
}
export default hljs
