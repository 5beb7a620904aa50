export type UserRow = {
  id: number
  analytics_id: string
  email: string | null
  password_hash: string | null
  name: string | null
  username: string
  about: string | null
  avatar_dark: string
  avatar_light: string
  avatar_url: string | null
  timezone_offset: number
  experiments: string
  onboarding_data: string | null
  streak_shown_day: string | null
  cards_created: number
  cards_studied: number
  created_at: number
  session_epoch: number
  kept_session: string | null
}
