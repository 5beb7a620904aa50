import { type Infer, nullable, optional, string, type } from 'superstruct'

export const AvatarColorSchema = type({ dark: string(), light: string() })
export type AvatarColor = Infer<typeof AvatarColorSchema>

export const AvatarUrlSchema = optional(nullable(string()))

export const DEFAULT_AVATAR_COLOR: AvatarColor = { dark: '#99999B', light: '#99999B' }
