import { boolean, string, type } from 'superstruct'

export const TokenAPIResponseSchema = type({ token: string() })
export const TokenWithIsNewUserAPIResponseSchema = type({ token: string(), isNewUser: boolean() })
