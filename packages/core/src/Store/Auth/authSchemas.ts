import { AvatarColorSchema, AvatarUrlSchema } from '@core/Models/Avatar'
import { enumOf } from '@core/Models/enumOf'
import { LibraryDeckSchema } from '@core/Models/LibraryDeck'
import { SocialAccountProvider } from '@core/Models/User'
import { array, enums, type Infer, nullable, number, object, omit, optional, string, type } from 'superstruct'

const RestoreUserCandidateSchema = type({
  user_id: number(),
  analytics_id: optional(nullable(string())),
  login_methods: array(enums(['apple', 'google', 'email'])),
  email: string(),
  deck_names: array(string()),
})
export type RestoreUserCandidate = Infer<typeof RestoreUserCandidateSchema>

export const RestoreUserCandidatesAPIResponseSchema = object({ users: array(RestoreUserCandidateSchema) })

export const UserPublicProfileAPIResponseSchema = type({
  id: number(),
  avatarColor: AvatarColorSchema,
  avatarUrl: AvatarUrlSchema,
  name: string(),
  username: string(),
  ratingStats: type({ averageRating: optional(number()), totalRatings: number() }),
  totalStudiers: number(),
  about: optional(string()),
  /** Without the author, who is the user of this profile. */
  publishedDecks: array(omit(LibraryDeckSchema, ['author'])),
})

export const UserCelloJwtTokenAPIResponseSchema = object({ celloJwt: string() })

export const AuthProvidersAPIResponseSchema = array(enumOf(SocialAccountProvider))
