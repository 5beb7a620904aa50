/** The parts of the app in which shortcuts can be active. */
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
