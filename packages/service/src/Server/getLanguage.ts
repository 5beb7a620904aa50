import type { ServiceContext } from './ServiceContext.ts'
import { findLanguage } from './Texts/translate.ts'

/** The app's language. Requests for files and pages lack the app's headers, and name that of the browser or phone. */
export const getLanguage = ({ req }: ServiceContext) =>
  findLanguage(req.header('APP-LANGUAGE') ?? req.header('Accept-Language'))
