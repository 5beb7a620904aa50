export const FontWeight = { W500: '500', W600: '600', W700: '700' } as const
export type FontWeight = (typeof FontWeight)[keyof typeof FontWeight]
