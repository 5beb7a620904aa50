/** Where a shortcut acts. */
export const ShortcutScopeKey = {
  global: '*',
  main: 'main',
  ioBuilder: 'ioBuilder',
  cardPreview: 'cardPreview',
  ttsTutorial: 'ttsTutorial',
  pdfDocument: 'pdfDocument',
  aiTemplates: 'aiTemplates',
  ioImagePreview: 'ioImagePreview',
  canvasBulletin: 'canvasBulletin',
} as const
export type ShortcutScopeKey = (typeof ShortcutScopeKey)[keyof typeof ShortcutScopeKey]
